import { expect, it, vi } from 'vitest'
import { type Ref, ref, shallowRef } from 'vue'
import { useLevels } from './useLevels'

const screen = vi.hoisted(
  () => ({}) as { currentVisit: Ref<object>; isPopupOpen: Ref<boolean>; runOnReturn: () => void },
)
vi.mock('../../../app/navigation', () => {
  screen.currentVisit = shallowRef({})
  const onReturn = (callback: () => void) => {
    screen.runOnReturn = callback
  }
  return { currentVisit: screen.currentVisit, onReturn }
})
vi.mock('../../../app/popups', () => ({
  usePopup: () => {
    screen.isPopupOpen = ref(false)
    return screen.isPopupOpen
  },
}))
const pressBackKey = () => {
  screen.isPopupOpen.value = false
}

it('goes up one level at a time, and keeps the level while a child screen is open', () => {
  const levels = useLevels('all')
  levels.enter('ships')
  levels.enter('drawings')

  const visit = screen.currentVisit.value
  screen.currentVisit.value = {}
  screen.isPopupOpen.value = false
  expect(levels.path).toEqual(['all', 'ships', 'drawings'])
  screen.currentVisit.value = visit
  screen.runOnReturn()

  pressBackKey()
  expect(levels).toMatchObject({ path: ['all', 'ships'], isNested: true })
  levels.up()
  expect(levels).toMatchObject({ path: ['all'], isNested: false })
  levels.up()
  expect(levels.path).toEqual(['all'])

  for (const level of ['ships', 'drawings', 'hull']) levels.enter(level)
  levels.toRoot()
  expect(levels).toMatchObject({ path: ['all'], isNested: false })
})
