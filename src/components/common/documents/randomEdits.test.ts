import { expect, it } from 'vitest'
import { reactive, toRaw } from 'vue'
import { TransportError } from '../../../api/request'
import type { LoadedRecord } from './useRecord'
import { useSharedRecord } from './useSharedRecord'

// Each mistake in the merge loses somebody's work, and nobody notices. These tests find combinations that nobody thinks of.

interface Line {
  id?: string
  /** New lines have a mark, so they aren't completely blank. */
  isNewAdd: boolean
  name: string
  remark: string
  appendixIds: string
  parts: Line[]
}
interface Report {
  remark: string
  appendixIds: string
  /** Groups have no id. */
  groups: { device: string; lines: Line[] }[]
}
const linesIn = ({ groups }: Report) =>
  groups.flatMap(({ lines }) => lines.flatMap((line) => [line, ...line.parts]))
const filesIn = ({ appendixIds }: Report | Line) => appendixIds.split(',').filter(Boolean)
const clone = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value))
const noAnswer = () => new TransportError('', undefined, undefined, true)

/** The same random numbers in each run. */
function createRandom(seed: number) {
  let state = seed * 7919
  return () => {
    state = (state * 1664525 + 1013904223) % 4294967296
    return (state >>> 8) / 16777216
  }
}

const createPick =
  (random: () => number) =>
  <Item>(items: Item[]) =>
    items[Math.floor(random() * items.length)]

/** A server, people who edit its report, and a log of what they do. `newText` returns what they type. */
function openReport(random: () => number, newText: (kind: string) => string) {
  const pick = createPick(random)
  let counter = 0
  const unique = (kind: string) => `${kind}${++counter}`
  const log: string[] = []
  /** What has been replaced or deleted. It must not come back. */
  const gone = new Set<string>()
  /** What has been added, each with the names of the lines that contain it: it goes if one of them is deleted. */
  const added = new Map<string, string[]>()
  const newLine = (): Line => ({
    isNewAdd: true,
    name: newText('line'),
    remark: newText('text'),
    appendixIds: '',
    parts: [],
  })
  const storedLine = (): Line => ({
    ...newLine(),
    id: unique('id'),
    parts: [{ ...newLine(), id: unique('id') }],
  })
  const server = {
    report: {
      remark: newText('text'),
      appendixIds: unique('file'),
      groups: [1, 2].map(() => ({ device: unique('device'), lines: [storedLine(), storedLine()] })),
    } as Report,
    /** Stores a report, and gives new lines their ids. */
    store(report: Report) {
      for (const line of linesIn(report)) line.id ??= unique('id')
      server.report = report
    },
  }

  function addPerson(name: string) {
    const record = reactive({
      fetchLatest: async () => clone(server.report),
    }) as unknown as LoadedRecord<Report>
    const shared = useSharedRecord(record)
    record.data = clone(server.report)
    const report = () => record.data as Report
    const note = (text: string) => log.push(`${name} ${text}`)

    function edit() {
      const kind = random()
      const group = pick(report().groups)
      const parent = group && pick([undefined, ...group.lines])
      const lines = parent?.parts ?? group?.lines ?? []
      const line = pick(lines)
      const target = line ?? report()
      const place = line?.name ?? 'the report'
      if (kind < 0.35) {
        gone.add(target.remark)
        target.remark = newText('text')
        note(`writes ${target.remark} into ${place}`)
      } else if (kind < 0.5) {
        const file = unique('file')
        added.set(
          file,
          [parent, line].flatMap((one) => one?.name ?? []),
        )
        target.appendixIds = [...filesIn(target), file].join()
        note(`adds ${file} to ${place}`)
      } else if (kind < 0.6) {
        const [file, ...others] = filesIn(target)
        if (file) gone.add(file)
        target.appendixIds = others.join()
        note(`deletes ${file} from ${place}`)
      } else if (kind < 0.8 && group) {
        const another = newLine()
        added.set(another.name, parent ? [parent.name] : [])
        lines.push(another)
        note(`adds ${another.name} to ${parent?.name ?? group.device}`)
      } else if (kind < 0.95 && line) {
        for (const deleted of [line, ...line.parts]) gone.add(deleted.name)
        lines.splice(lines.indexOf(line), 1)
        if (!group.lines.length) report().groups.splice(report().groups.indexOf(group), 1)
        note(`deletes ${line.name}`)
      } else {
        const another = newLine()
        added.set(another.name, [])
        report().groups.push({ device: unique('device'), lines: [another] })
        note(`adds ${another.name} to a new device`)
      }
    }
    return { record, shared, edit, note }
  }
  return { server, log, gone, added, addPerson }
}

it('loses, doubles and restores nothing when two people edit one document', async () => {
  for (let seed = 1; seed <= 500; seed++) {
    const random = createRandom(seed)
    const pick = createPick(random)
    let counter = 0
    const { server, log, gone, added, addPerson } = openReport(random, (kind) => `${kind} ${++counter}`)
    const people = ['A', 'B'].map((name) => {
      const { record, shared, edit, note } = addPerson(name)
      async function save() {
        await shared.merge()
        await shared.send(async () => server.store(clone(toRaw(record.data) as Report)))
        record.data = clone(server.report)
        note('saves')
      }
      return { edit, save }
    })
    for (let turn = 0; turn < 8; turn++) {
      const person = pick(people)
      for (let edits = 0; edits < 3; edits++) person.edit()
      if (random() < 0.6) await person.save()
    }
    for (const person of [...people, ...people]) await person.save()

    const places = [server.report, ...linesIn(server.report)]
    const stored = [
      ...places.flatMap((place) => [place.remark, ...filesIn(place)]),
      ...linesIn(server.report).map(({ name }) => name),
    ]
    const isGone = ([item, containers]: [string, string[]]) =>
      [item, ...containers].some((one) => gone.has(one))
    const faults = {
      lost: [...added].filter((entry) => !isGone(entry) && !stored.includes(entry[0])),
      doubled: stored.filter((item, index) => stored.indexOf(item) < index),
      restored: stored.filter((item) => gone.has(item)),
    }
    expect(faults, log.join('\n')).toEqual({ lost: [], doubled: [], restored: [] })
  }
})

it("doesn't change what one person sees, whatever happens to the requests", async () => {
  for (let seed = 1; seed <= 500; seed++) {
    const random = createRandom(seed)
    // Many lines are blank or the same.
    const pick = createPick(random)
    const { server, log, addPerson } = openReport(random, () => pick(['', '', '1', '2']))
    const { record, shared, edit, note } = addPerson('A')
    const visible = () => JSON.stringify(record.data, (key, value) => (key === 'id' ? undefined : value))
    /** A request that is still on its way. */
    let late: Report | undefined
    for (let turn = 0; turn < 6; turn++) {
      for (let edits = Math.floor(random() * 6); edits > 0; edits--) edit()
      const before = visible()
      await shared.merge()
      if (late) {
        server.store(late)
        late = undefined
        await shared.merge()
      }
      expect(visible(), log.join('\n')).toBe(before)

      const outcome = pick(['saved', 'refused', 'lost', 'late', 'saved without an answer'])
      note(outcome)
      const sending = shared.send(async () => {
        const sent = clone(toRaw(record.data) as Report)
        if (outcome === 'refused') throw new Error('refused')
        if (outcome === 'late') late = sent
        else if (outcome !== 'lost') server.store(sent)
        if (outcome !== 'saved') throw noAnswer()
      })
      await sending.then(
        () => {
          record.data = clone(server.report)
        },
        () => {},
      )
    }
  }
})
