/*
 * Makes a city object the way into a side character's story, and puts that character's portrait
 * into a container. Init has to come first: until then there is no quest, and taps and
 * ShowGoalStartPoint do nothing. A tap reports to the city module and then takes the same path as
 * a call from outside, where the save decides which window opens. The portrait gets its quest
 * separately, through SetData.
 */
using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.SideCharacterQuests.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A thing that somebody left about: it leads into their story, at first by its opening card and then to the next level.</summary>
public sealed class SideCharacterQuestGiver : FrameworkBehaviour<CityModule>, ISideCharacterQuestGiver, IPointerClick
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ISideCharacterQuestsViewsModule _viewsModule = null!;

    private ISideCharacterQuest? _quest;
    /// <summary>
    /// Stands in as the place's name whenever ShowGoalStartPoint is told none, as after a tap on
    /// the object.
    /// </summary>
    private string _from = "";

    public QuestGiverType QuestGiverType { get; private set; }

    public int Id { get; private set; }

    public string QuestId => _quest?.Id ?? "";

    public int CharacterId => _quest?.CharacterId ?? 0;

    public SceneObject GiverObject => SceneObject;

    public IQuestGiverBubbleController? QuestGiverBubbleController { get; private set; }

    public bool IsTaskExist() => _quest is not null;

    public void Init(ISideCharacterQuest sideCharacterQuest, QuestGiverType type, int id, string from)
    {
        (_quest, QuestGiverType, Id, _from) = (sideCharacterQuest, type, id, from);
        // The bubble controller is optional. Without one on this object the property stays null
        // and ShowBubble does nothing.
        var bubble = GetComponent<ISideCharacterQuestGiverBubbleController>();
        bubble?.SetSideCharacterQuest(sideCharacterQuest);
        QuestGiverBubbleController = bubble;
    }

    public void ShowBubble() => QuestGiverBubbleController?.UpdateBubbleViewVisibility(true);

    public void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (_quest is null)
            return;
        // The save is asked at each call, so the same object can open the start window at one time
        // and the level view at another. The window's task is not awaited; it gets DestroyToken,
        // which ties it to the life of this object.
        if (_saveStateProvider.SideCharacterQuestsSave.IsNeedShowStartDialogForQuest(_quest.Id))
            _viewsModule.ShowFactStartWindow(_quest, from ?? _from, DestroyToken).Forget();
        else
            _levelSelectors.ShowSideCharacterQuestLevelStartView(_quest, from ?? _from);
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (_quest is null)
            return;
        _cityModule.OnCityObjectWithQuestTouch();
        ShowGoalStartPoint(null, null);
    }
}

/// <summary>Shows in the bubble over such a thing whose story it is.</summary>
public sealed class SideCharacterQuestGiverPortrait : FrameworkBehaviour<ISideCharacterQuestsViewsModule>, IDataConsumer
{
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private SideCharacterQuestsResourcesProvider _resources = null!;

    [Authored] private SceneObject _portraitContainer = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        // Each link may be missing: the data, the portraits' config, the character's entry or the
        // asset. The chain then stops and the container is left as it was.
        if (dataProvider?.GetData<ISideCharacterQuest>() is { } quest
            && _assets.GetAsset(_resources.QuestsGiversPortraitsConfig)?.GetPortraitReferenceByCharacter(quest.CharacterId) is { } reference
            && _assets.GetAsset(reference) is { } portrait)
            _instantiator.Create(portrait, _portraitContainer);
    }
}
