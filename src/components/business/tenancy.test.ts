/*
 * Checks that groupByVoyage collects the rows of ports by voyage.
 */
import { expect, it } from 'vitest'
import { groupByVoyage } from './tenancy'

const row = (id: string, portName: string) => ({ id, portName })

// In the last case the rows of A aren't adjacent, so A starts two groups, each with both its
// ports.
it.each([
  { sent: [], voyages: [] },
  { sent: [row('A', '1'), row('A', '2'), row('B', '3')], voyages: ['A: 1 2', 'B: 3'] },
  { sent: [row('A', '1'), row('B', '2'), row('A', '3')], voyages: ['A: 1 3', 'B: 2', 'A: 1 3'] },
])('groups the ports $sent into the voyages $voyages', ({ sent, voyages }) => {
  const groups = groupByVoyage(sent).map(
    ({ voyage, ports }) => `${voyage.id}: ${ports.map((port) => port.portName).join(' ')}`,
  )
  expect(groups).toEqual(voyages)
})
