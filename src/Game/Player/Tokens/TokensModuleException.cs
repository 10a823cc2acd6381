namespace Orvat.DeveVudodad.Tokens.Impl;

public sealed class TokensModuleException(string message) : Exception(message);
