/*
 * Carries an action to whoever handles the request; the record doesn't call it.
 */
namespace Orvat.Framework.Saves;

public sealed record GetSaveFromServer(Action Callback);
