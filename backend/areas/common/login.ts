import { randomInt } from 'node:crypto'
import type { Context } from 'hono'
import { ApiError, type RequestFields, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Account } from '../../fleet/company.ts'

export const login: Area = (endpoints, { company, staff, logins }) => {
  const logIn = (account: Account | undefined, { password }: RequestFields, context: Context) => {
    if (!account || account.password !== password) throw new ApiError('AUTH_001', '用户名或密码错误')
    if (account.disabled) throw new ApiError('AUTH_002', '账户已被禁用')
    logins.logIn(context, account)
    const { userId, staffId, role, dept, ship } = account
    return {
      compId: company.compId,
      tenantId: company.compId,
      userId,
      staffId,
      vesselBankFlag: role.vesselBankFlag,
      vesselId: ship?.vesselId,
      vesselName: ship?.vesselName,
      deptId: dept.deptId,
      deptName: dept.deptName,
    }
  }
  const findByPhone = (phone: unknown) => staff.find((account) => account.staffMobilePhone === phone)

  endpoints.postPublic('/auth/api/loginEnhanced', (body, context) =>
    logIn(
      staff.find((account) => account.username === body.username),
      body,
      context,
    ),
  )
  endpoints.postPublic('/auth/api/phoneLogin', (body, context) =>
    logIn(findByPhone(body.mobilePhone), body, context),
  )
  endpoints.post('/auth/api/logout', (_body, _account, context) => {
    logins.logOut(context)
  })
  endpoints.get('/roleMenu/query/getListByUserId', (_query, account) => account.rights)

  const setPassword = (account: Account, password: unknown) => {
    if (password === account.password) throw new ApiError('AUTH_006', '新密码与原始密码相同')
    account.password = text(password)
  }
  endpoints.post('/auth/api/changePassword', ({ originalPassword, password }, account) => {
    if (originalPassword !== account.password) throw new ApiError('AUTH_005', '原始密码不正确')
    setPassword(account, password)
  })

  const codes = new Map<unknown, string>()
  endpoints.postPublic('/veriCode/api/send', ({ mobilePhone }) => {
    if (!findByPhone(mobilePhone)) throw new ApiError('AUTH_003', '该手机号不存在')
    const code = String(randomInt(100_000, 1_000_000))
    codes.set(mobilePhone, code)
    console.log(`The verification code for ${mobilePhone} is ${code}`)
  })
  endpoints.postPublic('/auth/api/retrievePassword', ({ mobilePhone, veriCode, password }) => {
    const account = findByPhone(mobilePhone)
    if (!account || !veriCode || codes.get(mobilePhone) !== veriCode)
      throw new ApiError('AUTH_004', '验证码无效')
    setPassword(account, password)
    codes.delete(mobilePhone)
  })
}
