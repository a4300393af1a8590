import { expect, openAt, test } from './app'

test('a drawing that somebody attached does nothing in the name of who opens it', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('linguodong')
  const id = await page.evaluate(async () => {
    const script = 'localStorage.setItem("taken", localStorage.getItem("userInfo"))'
    const form = new FormData()
    form.append(
      'fileName',
      new File([`<svg xmlns="http://www.w3.org/2000/svg"><script>${script}</script></svg>`], 'plan.svg'),
    )
    const post = async (path: string, body: BodyInit, headers = {}) =>
      (await fetch(`/pb/appendix/api/${path}`, { method: 'POST', body, headers })).json()
    const { data } = await post('uploadFiles', form)
    const record = JSON.stringify({ newAppendixs: [data] })
    return (await post('saveFiles', record, { 'Content-Type': 'application/json' })).data[0]
  })

  await signIn('chenlixin')
  await openAt(page, `#/public/file?appendixIds=${id}`)
  const saved = page.waitForEvent('download')
  await page.getByText('plan.svg').click()
  expect((await saved).suggestedFilename()).toBe('plan.svg')
  expect(context.pages()).toHaveLength(1)

  // Nor does the server show it to who follows its address.
  const address = await page.locator('.nv-files img').getAttribute('src')
  const served = await page.request.get(address ?? '')
  expect(served.headers()).toMatchObject({
    'content-disposition': 'attachment',
    'x-content-type-options': 'nosniff',
  })
  expect(await page.evaluate(() => localStorage.getItem('taken'))).toBe(null)
})

test('no link shows one file and has another one deleted', async ({ page, signIn }) => {
  await signIn('chenlixin')
  for (const screen of ['clouddisk/img?', 'public/fileshow?canEdit=true&']) {
    await openAt(page, `#/${screen}title=harmless&url=/files/1/harmless.pdf&fileId=file-8`)
    await expect(page.getByText('harmless')).toBeVisible()
    await expect(page.getByRole('button', { name: /^保存到/ })).toBeVisible()
    await expect(page.getByRole('button', { name: '删除' })).toHaveCount(0)
  }
})
