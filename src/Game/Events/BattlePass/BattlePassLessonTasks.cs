using Engine.Graphs;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Says what goes with the skin of the running pass.</summary>
public sealed class TutorialSayPreloaderByBattlePassSkin : TutorialSayPreloaded
{
    [Inject] private ILiveOpsActionLauncher _liveOpsActionsLauncher = null!;

    public List<LocaleKeyBySkin> LocalizationKeysBuySkins { get; set; } = [];

    protected override string? GetLocaleKeyValue()
    {
        if (_liveOpsActionsLauncher.GetLaunchedLiveOpsAction<BattlePassAction>() is not { Skin.SkinType: var skin })
            return base.GetLocaleKeyValue();
        if (LocalizationKeysBuySkins.Find(key => key.SkinType == skin) is { } found)
            return found.LocaleKey;
        Log.Exception(new KeyNotFoundException($"#TutorialSayPreloaderByBattlePassSkin# Cannot find skin {skin} in localizationKeysBuySkins!"));
        return base.GetLocaleKeyValue();
    }
}

/// <summary>The lesson's place in the story's order. Nobody queues it, for events explain themselves when the story is done.</summary>
public sealed class ShowBattlePassTutorialStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_BATTLE_PASS_TUTORIAL;

    public IDataProvider? GetDataProvider() => null;
}

/// <summary>The row of gifts of the running pass. Without one nothing changes.</summary>
public sealed class GetActiveMainBattlePassWindowTemplate : FrameworkActionTask<ILiveOpsActionLauncher>
{
    [Inject] private IAssets _assets = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionsLauncher = null!;

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void OnExecute()
    {
        if (_liveOpsActionsLauncher.GetLaunchedLiveOpsAction<BattlePassAction>() is { } pass && _assets.GetAsset(pass.Skin.BattlePassDialogWindow) is { } window)
            SaveAs.Set(Blackboard, window);
        EndAction();
    }
}
