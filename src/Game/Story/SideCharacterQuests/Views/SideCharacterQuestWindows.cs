using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Characters.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>How a story begins: a picture, a sentence, and the way to its first level.</summary>
public sealed class SideCharacterQuestStartView : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IDataConsumer
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;
    [Inject] private SideCharacterQuestsResourcesProvider _resources = null!;
    [Inject] private SideQuestAnalyticsModule _analytics = null!;

    [Authored] private Text _header = null!;
    [Authored] private Text _title = null!;
    [Authored] private Text _description = null!;
    [Authored] private SceneObject _picture = null!;
    [Authored] private Button _playButton = null!;

    private ISideCharacterQuest? _quest;

    public void SetData(IDataProvider? dataProvider)
    {
        if ((_quest = dataProvider?.GetData<ISideCharacterQuest>()) is not { } quest)
            return;
        _playButton.Clicked += Play;
        _header.Value = _localization.GetText(quest.GetLevelStartTitle());
        _title.Value = _localization.GetText(quest.TitleLocalKey);
        _description.Value = _localization.GetText(quest.Story[0].LocalKey);
        if (_assets.GetAsset(_resources.StoryViewsProvider)?.GetStartStoryReferences(quest.CharacterId, quest.Id) is { } reference
            && _assets.GetAsset(reference) is { } picture)
            _instantiator.Create(picture, _picture);
    }

    private void Play()
    {
        _analytics.InvokePlaySideQuest(_quest!.CharacterId, _quest.Id);
        _saveStateProvider.SideCharacterQuestsSave.CompleteStartDialogForQuest(_quest!.Id);
        _viewsModule.SelectSideQuestToPlay(_quest.Id, $"side_quest_{(CharacterId)_quest.CharacterId}");
    }
}

/// <summary>The chest at the end of a story.</summary>
public sealed class SideCharacterQuestCompleteRewardWindow : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IDataConsumer
{
    [Inject] private ISideCharacterQuestsRewardsGiver _rewardsGiver = null!;

    [Authored] private IInitializableView _view = null!;
    [Authored] private ChestSkeletalView _chest = null!;
    [Authored] private IDataListConsumer _itemsContainer = null!;
    [Authored] private Transform _goods = null!;
    [Authored] private Button _takeButton = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _rewardsGiver.HoldOutLastTransactions();
        _takeButton.Clicked += () => _rewardsGiver.CarryOutLastTransactions(new DataProvider(_goods));
        ShowAnimation(_rewardsGiver.GetRewardsByQuestId(dataProvider?.GetData<string>() ?? "") ?? []).Forget();
    }

    private async Task ShowAnimation(IReadOnlyList<Tokens.TokenAmountById> rewards)
    {
        await Wait.Until(() => _view.State.CurrentValue == ViewState.Visible, DestroyToken);
        await _chest.PlayOpenAnimationAsync(DestroyToken);
        _itemsContainer.SetData(rewards, null);
    }
}

/// <summary>Opens the story that the level in question belongs to.</summary>
public sealed class CharacterBubbleStoryButton : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IDataConsumer
{
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;

    [Authored] private Button _storyButton = null!;

    private ISideCharacterQuest? _quest;
    private Task _reading = Task.CompletedTask;

    public void SetData(IDataProvider? dataProvider)
    {
        _quest = dataProvider?.GetData<ISideCharacterQuest>();
        _storyButton.SceneObject.SetActive(_quest is not null);
    }

    protected override void OnEnable() => _storyButton.Clicked += ShowStory;

    protected override void OnDisable() => _storyButton.Clicked -= ShowStory;

    private void ShowStory()
    {
        if (_quest is { } quest && _reading.IsCompleted)
            (_reading = _viewsModule.ShowStoryWindow(quest.CharacterId, quest.Id, "other", DestroyToken)).Forget();
    }
}

/// <summary>Shows what was in a present.</summary>
public sealed class GiftCollectWindow : Component, IDataConsumer
{
    [Authored] private IDataListConsumer _itemsContainer = null!;

    public void SetData(IDataProvider? dataProvider) => _itemsContainer.SetData(dataProvider?.GetData<IReadOnlyList<Tokens.TokenAmountById>>() ?? [], null);
}
