import DOMPurify from 'dompurify'

/** Removes scripts, event handlers, forms, iframes and styles from the HTML of an article. */
export const sanitizeHtml = (html?: string | null) =>
  DOMPurify.sanitize(html ?? '', {
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'video', 'audio'],
    FORBID_ATTR: ['style', 'id', 'class', 'width', 'height'],
  })
