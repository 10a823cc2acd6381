using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.WinStreak;

namespace Orvat.HollinOfUsko.Match3.Impl;

public static class Match3MocksBindings
{
    /// <summary>Stands in for the services that levels ask and that are not there yet. Each gives its line up when it arrives.</summary>
    public static Container BindMatch3Mocks(this Container container)
    {
        container.BindAll<MockMegaPinwheel>();
        container.BindAll<MockSideCharacterQuestsLauncher>();
        container.BindAll<MockChampionsTournament>();
        container.BindAll<MockQuestStreak>();
        container.BindAll<MockWinStreak>();
        return container;
    }
}
