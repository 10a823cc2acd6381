using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.StarsChallege;

public sealed class StarsChallengeHudElement : LineEventHudElement<IStarsChallenge>;

public sealed class StarsChallengeCheatsView : LineEventCheatsView<IStarsChallenge>;
