using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.GameServer;

public sealed class UserSharedStateTests
{
    [Theory]
    [InlineData("""{"state": {"adrewards_620": 1}}""", false, true)]
    [InlineData("""{"state": {"adrewards_620": 0}}""", true, false)]
    [InlineData("""{"state": {"adrewards_620": "yes"}}""", true, true)]
    [InlineData("""{"state": 1}""", true, true)]
    [InlineData("{}", true, true)]
    [InlineData("no answer", false, false)]
    public void OnlyAClearAnswerSwitchesAds(string json, bool before, bool after)
    {
        var save = new AdPlacementsRolloutSave { IsEnabled = before };
        AdPlacementsRollout.ApplyUserSharedState(json, save);
        Assert.Equal(after, save.IsEnabled);
    }
}
