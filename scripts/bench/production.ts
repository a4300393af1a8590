// What compiles the templates looks at it once, when it is loaded: else their comments would be measured too.
process.env.NODE_ENV = 'production'
