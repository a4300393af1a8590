import type { SeafarerRecord } from '../../api/account'
import { type FieldRow, fact } from '../common/rows/fields'

/** The parts of a personal record that fold: the label of each fact, and the fields that hold it. */
export const personFacts: { title: string; facts: [label: string, ...fields: string[]][] }[] = [
  {
    title: 'crewManage.basic.personalInformation',
    facts: [
      ['applyPosition', 'applyDutyName'],
      ['name', 'seafarerName'],
      ['englishName', 'seafarerNameEn'],
      ['crewNumber', 'seafarerNo'],
      ['certPost', 'crtDutyName'],
      ['certificateLevel', 'crtLevelName'],
      ['sendShip', 'sendVesselName'],
      ['onBoardDate', 'planBoardDate'],
      ['workingTime', 'servingTime'],
      ['nationality', 'nationalityValue'],
      ['idNumber', 'seafarerIdNo'],
      ['crewManage.library.birthday', 'birthday'],
      ['age', 'seafarerAge'],
      ['gender', 'seafarerSexValue'],
      ['nativePlace', 'placeOfOriginProvValue', 'placeOfOriginCityValue'],
      ['birthplace', 'brithplaceProvValue', 'brithplaceCityValue'],
      ['politicsStatus', 'politicalValue'],
      ['national', 'nation'],
      ['maritalStatus', 'marriageStatusValue'],
      ['birthsNumber', 'birthsNumber'],
      ['stateOfHealth', 'healthy'],
      ['bloodType', 'bloodValue'],
      ['repatriation', 'repatriateCity'],
      ['height', 'height'],
      ['weight', 'weight'],
      ['uniformNo', 'suitSize'],
      ['waistCircumference', 'waistline'],
      ['footwearSize', 'shoeSize'],
      ['employmentForm', 'employmentName'],
      ['crewType', 'seafarerTypeValue'],
      ['foreignCompany', 'ownedOutCompName'],
      ['sailingExperience', 'maritimeExperienceValue'],
      ['inTime', 'enterCompanyDate'],
      ['employmentDate', 'beginWorkDate'],
      ['workingHours', 'beginWorkTime'],
      ['fillDate', 'fillDate'],
      ['fillPlace', 'fillPlace'],
    ],
  },
  {
    title: 'crewManage.basic.contact',
    facts: [
      ['mobileNum', 'mobilePhone'],
      ['otherPhone', 'otherTel'],
      ['email', 'email'],
      ['qqWeChat', 'qqWechat'],
      ['postalCode', 'postCode'],
      ['homeAddress', 'homeAddress'],
      ['correspondenceAddress', 'currentAddress'],
      ['addressInEnglish', 'homeAddressEn'],
      ['permanentAddress', 'censusRegister'],
    ],
  },
  {
    title: 'crewManage.basic.educationSituation',
    facts: [
      ['graduateInstitutions', 'school'],
      ['natureOfTheSchool', 'schoolNatureValue'],
      ['educationBackground', 'educationValue'],
      ['degreeNumber', 'educationCertNo'],
      ['enrollmentDate', 'enrollmentDate'],
      ['completionDate', 'graduationDate'],
      ['professional', 'major'],
      ['title', 'jobTitle'],
      ['secondAcademic', 'secondEducationValue'],
      ['degreeNumber', 'secondEducationCertNo'],
      ['englishLevel', 'englishLevel'],
    ],
  },
]

export const factRows = (person: SeafarerRecord, facts: (typeof personFacts)[number]['facts']): FieldRow[] =>
  facts.map(([label, ...fields]) =>
    fact(
      label.includes('.') ? label : `crewManage.basic.${label}`,
      fields.map((field) => person[field] || '').join(''),
    ),
  )
