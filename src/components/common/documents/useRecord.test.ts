import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { effectScope } from 'vue'
import { waitForPaint } from '../../../utils/idle'
import { loadingMark, useName } from '../rows/useLookup'
import { useRecord } from './useRecord'

interface Order {
  id: string
  currencyId?: string
}

/** Names are asked for once the record has been drawn. */
const settled = () => flushPromises().then(waitForPaint)

/** Gives or refuses what was asked for. */
interface Answering<Data> {
  give: (data: Data) => Promise<void>
  refuse: () => Promise<void>
}
const answered = <Data>(asked: Answering<Data>[]) =>
  new Promise<Data>((done, refuse) =>
    asked.push({
      async give(data) {
        done(data)
        await settled()
      },
      async refuse() {
        refuse({})
        await settled()
      },
    }),
  )

/** A document whose server answers when the test says so, with the name behind one of its keys. */
async function opened() {
  const asked: Answering<Order | undefined>[] = []
  const named: Answering<string>[] = []
  const screen = effectScope().run(() => {
    const record = useRecord<Order>(
      async () => ({ data: await answered(asked) }),
      ({ id }) => ({ id }),
    )
    const currency = useName(
      () => record.data,
      () => answered(named),
    )
    return { record, currency }
  })
  if (!screen) throw new Error('no screen')
  return { ...screen, asked, named }
}

it('has come before the names that are looked up for it, and none of them is absent while it may still come', async () => {
  const { record, currency, asked, named } = await opened()
  expect([record.loading, record.keys, currency.value]).toEqual([true, { id: undefined }, undefined])
  await asked[0].give({ id: '1' })
  expect([record.loading, record.keys, currency.value]).toEqual([false, { id: '1' }, loadingMark])
  await named[0].give('USD')
  expect(currency.value).toBe('USD')
  record.refresh()
  await asked[1].give({ id: '1' })
  await named[1].refuse()
  expect([currency.value, record.hasFailed]).toEqual([undefined, false])
})

it('keeps what is on show while it is renewed, and nothing of it when it is loaded', async () => {
  const { record, currency, asked, named } = await opened()
  await asked[0].give({ id: '1' })
  await named[0].give('USD')
  record.tab = 'lines'

  record.refresh()
  await flushPromises()
  expect([record.data, record.loading]).toEqual([{ id: '1' }, false])
  await asked[1].refuse()
  expect([record.data, record.hasFailed]).toEqual([{ id: '1' }, false])
  record.refresh()
  await asked[2].give({ id: '1', currencyId: 'EUR' })
  expect([record.data?.currencyId, currency.value, record.tab]).toEqual(['EUR', 'USD', 'lines'])
  await named[1].give('EUR')
  expect(currency.value).toBe('EUR')

  record.load()
  expect([record.data, currency.value, record.loading]).toEqual([undefined, undefined, true])
  await asked[3].refuse()
  expect([record.data, record.hasFailed]).toEqual([undefined, true])
})

it('takes the newest answer only, and an answer without a document for a refusal', async () => {
  const { record, asked } = await opened()
  record.load()
  await asked[1].give({ id: 'new' })
  await asked[0].give({ id: 'old' })
  expect(record.data?.id).toBe('new')
  record.load()
  await asked[2].give(undefined)
  expect(record.hasFailed).toBe(true)
})
