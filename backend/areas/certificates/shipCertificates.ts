import type { Area } from '../../area.ts'
import { addDays, dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual, colon } from '../../words.ts'
import { newRegister, newSample } from './register.ts'

const names = {
  air: ['国际防止空气污染证书', 'International Air Pollution Prevention Certificate'],
  sanitation: ['船舶卫生控制证书', 'Ship Sanitation Control Certificate'],
  construction: ['货船构造安全证书', 'Cargo Ship Safety Construction Certificate'],
  loadLine: ['国际载重线证书', 'International Load Line Certificate'],
  oil: ['国际防止油污证书', 'International Oil Pollution Prevention Certificate'],
  registry: ['船舶国籍证书', 'Certificate of Registry'],
  class: ['船级证书', 'Classification Certificate'],
  radio: ['货船无线电安全证书', 'Cargo Ship Safety Radio Certificate'],
  raft: ['气胀式救生筏检修证书', 'Inflatable Liferaft Service Certificate'],
  tonnage: ['国际吨位证书', 'International Tonnage Certificate'],
} as const

const issuers: { [name in keyof typeof names]?: [type: string, issuer: string] } = {
  sanitation: ['statutory', 'port-health'],
  registry: ['statutory', 'msa'],
  class: ['class', 'class'],
  raft: ['equipment', 'class'],
}

/** The number of days for which a certificate is valid. Most are for five years. */
const validDays = (name: keyof typeof names) => (name === 'sanitation' ? 182 : name === 'raft' ? 365 : 1826)

/** The certificates that have tasks: the code of the task, the certificate and the days until it expires. */
const tasks = [
  ['CERTIFICATE-CRTWARNING', 'air', 41],
  ['CERTIFICATE-CRTDELAY', 'sanitation', -6],
  ['CERTIFICATE-SURVEYWARNING', 'construction', 766],
  ['CERTIFICATE-SURVEYDELAY', 'loadLine', 999],
] as const

function shipOfTask({ tasks, ships }: Fleet, businessCode: string) {
  const content = tasks.withCode(businessCode)[0]?.messageContent ?? ''
  return ships.find((ship) => content.startsWith(`${ship.vesselName}${colon}`)) ?? ships[0]
}

export const shipCertificates: Area = (endpoints, fleet) => {
  const { files, ships } = fleet
  const newCertificate = (
    id: string,
    name: keyof typeof names,
    daysLeft: number | null,
    vesselId: string,
    index: number,
  ) => {
    const [crtTypeId, issueDeptId] = issuers[name] ?? ['statutory', 'class']
    const shipIndex = ships.findIndex((ship) => ship.vesselId === vesselId)
    return newSample(id, names[name], daysLeft, {
      vesselId,
      crtTypeId,
      issueDeptId,
      startDate: dateInDays((daysLeft ?? 400) - validDays(name)),
      validTime: '',
      crtNo: `${name.slice(0, 3).toUpperCase()}-0${417 + 13 * shipIndex}`,
      issuePlace: index % 3 ? bilingual('舟山', 'Zhoushan') : '',
      responsibilityDepartmentId: index % 2 ? 'technical' : 'shipping',
      principal: bilingual('高明远', 'Gao Mingyuan'),
      testTypeId: index % 3 ? 1 : null,
      appendixFileUrls: files.addSamples(
        ...[
          bilingual('证书正本.pdf', 'Original certificate.pdf'),
          bilingual('证书附页.png', 'Record of equipment.png'),
        ].slice(0, index % 3),
      ),
    })
  }
  const certificatesWithTasks = tasks.map(([code, name, daysLeft], index) =>
    newCertificate(
      code.includes('SURVEY') ? `of-${code.toLowerCase()}` : code.toLowerCase(),
      name,
      daysLeft,
      shipOfTask(fleet, code).vesselId,
      index,
    ),
  )
  const others = (Object.keys(names) as (keyof typeof names)[])
    .flatMap((name, kind) =>
      ships.slice(0, 2 + (kind % 2)).map((ship, index) => {
        const expires = name !== 'registry' && name !== 'tonnage'
        const daysLeft = expires ? 91 + ((kind * 311 + index * 97) % (validDays(name) - 91)) : null
        return newCertificate(`certificate-${kind}-${index}`, name, daysLeft, ship.vesselId, kind + index)
      }),
    )
    .filter(({ crtName, vesselId }) =>
      certificatesWithTasks.every((other) => other.crtName !== crtName || other.vesselId !== vesselId),
    )
  const register = newRegister(fleet, 'success', [...certificatesWithTasks, ...others])

  const survey = { windowPeriodFront: '90', windowPeriodBack: '90', surveyBodyId: 'class', remark: '' }
  tasks.forEach(([code, name], index) => {
    const certificate = certificatesWithTasks[index]
    const { crtId, version, startDate } = certificate
    register.addFormerVersion({
      ...certificate,
      id: `${certificate.id}-1`,
      version: 1,
      startDate: addDays(startDate, -validDays(name)),
      endDate: startDate,
      replacementCost: '12600',
      currencyId: 'CNY',
    })
    if (!code.includes('SURVEY')) return
    register.saveSurvey({
      ...survey,
      surveyId: code.toLowerCase(),
      crtId,
      version,
      surveyItemId: 'annual',
      // Within its window, or a week after the window has closed.
      surveyDate: dateInDays(code.endsWith('DELAY') ? -97 : 35),
      remark: bilingual('与坞修一并安排。', 'To be done together with the docking.'),
    })
  })
  for (const [index, { crtId, version, startDate }] of [...certificatesWithTasks, ...others].entries()) {
    if (index % 4 === 3 || startDate > dateInDays(-330)) continue
    register.saveSurvey({
      ...survey,
      crtId,
      version,
      windowPeriodBack: '',
      surveyItemId: index % 2 ? 'intermediate' : 'annual',
      surveyDate: dateInDays(-330),
      surveyFinishDate: dateInDays(-322),
      surveyCost: index % 3 ? '4800.50' : '',
      currencyId: index % 3 ? 'CNY' : '',
      surveyPrincipal: bilingual('高明远', 'Gao Mingyuan'),
      savePlace: bilingual('船长室文件柜', "Master's filing cabinet"),
    })
  }

  endpoints.get('/certificate/query/getCrtListByCondition', register.list)
  endpoints.get('/certificate/query/getCrtByPk', register.byId)
  endpoints.get('/certificate/query/getCrtChangeHistorys', register.history)
  endpoints.post('/certificate/api/addCrt', register.add)
  endpoints.post('/certificate/api/changeCrt', (body) => {
    register.addVersion(body)
    fleet.tasks.removeFor(String(body.id))
  })

  endpoints.get('/certificateSurvey/query/getCrtSurveyListByCondition', register.surveys)
  endpoints.get('/certificateSurvey/query/getSurveyByPk', register.survey)
  endpoints.post('/certificateSurvey/api/saveCrtSurvey', ({ currentSurvey, nextSurvey }) => {
    for (const survey of [currentSurvey, nextSurvey]) if (survey) register.saveSurvey(Object(survey))
    fleet.tasks.removeFor(Object(currentSurvey).surveyId)
  })
  endpoints.post('/funcClickInfo/api/saveFuncClickInfo', () => {})
}
