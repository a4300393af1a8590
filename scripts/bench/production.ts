// Must be set before Vue's compiler is imported. Otherwise the measured build contains the templates' comments.
process.env.NODE_ENV = 'production'
