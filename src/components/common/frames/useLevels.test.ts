import { expect, it, vi } from 'vitest'
import { type Ref, ref, shallowRef } from 'vue'
import { useLevels } from './useLevels'

const screen = vi.hoisted(() => ({}) as { here: Ref<object>; flag: Ref<boolean>; again: () => void })
vi.mock('../../../app/visits', () => {
  screen.here = shallowRef({})
  const onReturn = (again: () => void) => {
    screen.again = again
  }
  return { here: screen.here, onReturn }
})
vi.mock('../../../app/popups', () => ({
  usePopup: () => {
    screen.flag = ref(false)
    return screen.flag
  },
}))
const backKey = () => {
  screen.flag.value = false
}

it('goes up one level at a time, and keeps the level while an aside covers the screen', () => {
  const levels = useLevels('all')
  levels.enter('ships')
  levels.enter('drawings')

  const visit = screen.here.value
  screen.here.value = {}
  screen.flag.value = false
  expect(levels.way).toEqual(['all', 'ships', 'drawings'])
  screen.here.value = visit
  screen.again()

  backKey()
  expect(levels).toMatchObject({ way: ['all', 'ships'], below: true })
  levels.up()
  expect(levels).toMatchObject({ way: ['all'], below: false })
  levels.up()
  expect(levels.way).toEqual(['all'])

  for (const level of ['ships', 'drawings', 'hull']) levels.enter(level)
  levels.top()
  expect(levels).toMatchObject({ way: ['all'], below: false })
})
