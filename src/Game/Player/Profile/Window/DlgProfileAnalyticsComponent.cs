using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Tells once what the player did in the profile's window.</summary>
public sealed class DlgProfileAnalyticsComponent : FrameworkBehaviour<SignalBus>, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    [Authored] private Dictionary<AvatarType, Button> _tabButtons = [];

    private readonly HashSet<AvatarType> _pressedTabs = [];
    private string _from = "";
    private string _avatarOnStart = "";
    private bool _isExitRegisterOnce;

    private IUserProfileSavePart Save => _saveStateProvider.UserProfileSave;

    public void SetData(IDataProvider? dataProvider) => _from = dataProvider?.GetData<string>() ?? "";

    protected override void OnWake()
    {
        base.OnWake();
        _avatarOnStart = Save.AvatarUrl;
        _outerTapFocus.OnOuterTapClosed += () => Fire("outside");
        _closeButton.Clicked += () => Fire("close");
        foreach (var (type, button) in _tabButtons)
            button.Clicked += () => _pressedTabs.Add(type);
    }

    protected override void OnDestroy() => Fire("unknown");

    private void Fire(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        _signalBus.Fire(new OnDlgProfileSignal(
            exit, WindowVisit.Take(SceneObject), _from, $"{_avatarOnStart}, {Save.AvatarUrl}", Save.DisplayName,
            $"{Pressed(AvatarType.Levels)}&first_attempt_levels:{Save.FirstTryWins}",
            $"{Pressed(AvatarType.Quests)}&first_attempt_quests:{Save.FirstTryGoals}",
            $"{Pressed(AvatarType.WeeklyTournament)}&cups:{Save.CollectedUskanCupScore}&first_places:{Save.UskanCupsWins}",
            $"{Pressed(AvatarType.DailyTournament)}&crowns:{Save.CollectedDailyTournamentsScore}&first_places:{Save.DailyTournamentWins}",
            Pressed(AvatarType.Special)));
    }

    private string Pressed(AvatarType tab) => $"pressed:{(_pressedTabs.Contains(tab) ? 1 : 0)}";
}

/// <summary>The profile's window was closed.</summary>
/// <param name="Avatar">At first, and at the end.</param>
public sealed record OnDlgProfileSignal(
    string Exit, WindowVisit Visit, string From, string Avatar, string Name, string Levels, string Story, string Tournaments, string ChampionsLeague, string Special);
