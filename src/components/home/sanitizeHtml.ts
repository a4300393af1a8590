import DOMPurify from 'dompurify'

/** The HTML of an article without anything that acts: scripts, handlers, forms, frames and styles of its own. */
export const sanitizeHtml = (html?: string | null) =>
  DOMPurify.sanitize(html ?? '', {
    USE_PROFILES: { html: true },
    FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'video', 'audio'],
    FORBID_ATTR: ['style', 'id', 'class', 'width', 'height'],
  })
