namespace Orvat.DeveVudodad.Tokens;

/// <summary>Called when the shown amount of a token has caught up with the real one.</summary>
public delegate void OnTransactionCompletedCallback();
