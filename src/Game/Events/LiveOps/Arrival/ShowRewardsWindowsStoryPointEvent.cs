using Engine.UI;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Events have paid for what nobody had taken.</summary>
public sealed class ShowRewardsWindowsStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_REWARDS_WINDOWS;

    public IDataProvider? GetDataProvider() => null;
}

public sealed class ShowRewardsWindowsStoryPointEventExecutor : WindowStoryPointEventExecutor<LeftRewards>
{
    [Inject] private LeftRewards _leftRewards = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private SceneObject _window = null!;

    protected override async Task Show(IDataProvider? data)
    {
        // Where this is the visit's last window, an event that is in the way has to end without its own. Told only next time, it would take the place of another's, day after day.
        if (!_storyPointEvents.HasRoomForWindow)
            foreach (var action in _liveOpsActionsLauncher.GetActionsInTheWay())
                action.FinishUnseen();
        if (_leftRewards.Untold is not { Count: > 0 } rewards)
            return;
        await _viewStack.ShowGoods(
            _tokens, new ViewData(_window, LayersId.Windows, new DataProvider(rewards, new TakenEvents(_leftRewards.UntoldEvents))),
            rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount)));
        _leftRewards.MarkAsTold(rewards);
    }
}

/// <param name="ActionIds">As their views are named.</param>
public sealed record TakenEvents(IReadOnlyList<string> ActionIds);

/// <summary>Says what the goods in the window were paid for.</summary>
public sealed class TakenEventsNames : Component, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private LiveOpsResourcesProvider _resources = null!;

    [Authored] private Text _text = null!;

    public void SetData(IDataProvider? dataProvider) => _text.Value = string.Join(
        // No line begins with the dot.
        "\u00A0· ", (dataProvider?.GetData<TakenEvents>()?.ActionIds ?? []).Select(_resources.GetActionNameKey).Where(key => key.Length > 0).Select(_localization.GetText));
}
