/*
 * Carries the session's GUID to those who hear of its start.
 */
namespace Orvat.Framework.Analytics;

public sealed record OnSessionStartSignal(string SessionGuid);
