import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n'
import DrillDownTreePicker from './DrillDownTreePicker.vue'

function mountPicker(props: InstanceType<typeof DrillDownTreePicker>['$props']) {
  const picker = mount(DrillDownTreePicker, { props, global: { plugins: [i18n] } })
  const find = (selector: string, text: string) =>
    picker.findAll(selector).find((element) => element.text() === text)
  return {
    /** Taps an entry and returns the results that the picker emits. */
    async tap(text: string) {
      const previousCount = picker.emitted('close')?.length ?? 0
      await find('.van-cell', text)?.trigger('click')
      return picker
        .emitted('close')
        ?.slice(previousCount)
        .map(([result]) => result)
    },
    back: (text: string) => find('button', text)?.trigger('click'),
    /** The texts of the path, of the chosen entry and of all entries. */
    texts: () =>
      ['nav > *', '.is-chosen', '.nv-body > *'].map((selector) =>
        picker.findAll(selector).map((element) => element.text()),
      ),
  }
}

it('emits each choice on the way to a device part, and clears the levels below a new choice', async () => {
  const pump = { deviceName: 'Pump', deviceId: 'p1', parentDeviceId: 'd1' }
  const main = { deviceName: 'Main', deviceId: 'd1', children: [pump] }
  const spare = { deviceName: 'Spare', deviceId: 'd2', children: null }
  const picker = mountPicker({
    type: 'device',
    deviceData: [
      { text: 'Engine', value: 't1', children: [main, spare] },
      { text: 'Boiler', value: 't2', children: [] },
    ],
  })
  const engine = {
    flag: true,
    deviceTypeId: 't1',
    deviceId: '',
    firstName: 'Engine',
    secondName: '',
    thirdName: '',
  }
  expect(await picker.tap('Engine')).toEqual([engine])
  const device = { ...engine, deviceId: 'd1', secondName: 'Main' }
  expect(await picker.tap('Main')).toEqual([device])
  const part = { ...device, deviceId: 'p1', parentdeviceid: 'd1', thirdName: 'Pump' }
  expect(await picker.tap('Pump')).toEqual([part])
  expect(picker.texts()).toEqual([['common.all', 'Engine', 'Main', 'Pump'], ['Pump'], ['Pump']])

  await picker.back('Engine')
  expect(picker.texts()).toEqual([['common.all', 'Engine'], ['Main'], ['Main', 'Spare']])
  expect(await picker.tap('Spare')).toEqual([{ ...engine, flag: false, deviceId: 'd2', secondName: 'Spare' }])
  await picker.back('common.all')
  expect(await picker.tap('Boiler')).toEqual([
    { ...engine, flag: false, deviceTypeId: 't2', firstName: 'Boiler' },
  ])
  expect(picker.texts()).toEqual([['common.all', 'Boiler'], [], ['common.empty']])
})

it('emits the level of a storage location', async () => {
  const box = { locationName: 'Box', locationId: 'b' }
  const shelf = { locationName: 'Shelf', locationId: 's', children: [box] }
  const picker = mountPicker({
    type: 'locale',
    deviceData: [{ text: 'Store', value: 'r', children: [shelf] }],
  })
  const store = { flag: true, locationName: 'Store', locationId: 'r', hierarchy: '1' }
  expect(await picker.tap('Store')).toEqual([store])
  expect(await picker.tap('Shelf')).toEqual([
    { ...store, locationName: 'Shelf', locationId: 's', hierarchy: '2' },
  ])
  expect(await picker.tap('Box')).toEqual([{ ...store, ...box, hierarchy: '3', data: 'b' }])
})
