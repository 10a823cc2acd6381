using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Which object of which place of the story is meant. Its name is for readers of the content.</summary>
public sealed class StoryObjectData : IEquatable<StoryObjectData>
{
    [Authored] private string _visibleId = "";
    [Authored] private int _objectId = -1;
    [Authored] private StoryPointId _storyPointId = (StoryPointId)(-1);

    public string VisibleId => _visibleId;

    public int ObjectId => _objectId;

    public int StoryPointId => (int)_storyPointId;

    public bool Equals(StoryObjectData? other) => other is not null && other._objectId == _objectId && other._storyPointId == _storyPointId;

    public override bool Equals(object? obj) => Equals(obj as StoryObjectData);

    public override int GetHashCode() => HashCode.Combine(_objectId, _storyPointId);
}

/// <summary>How an object of the story stands from now on.</summary>
public sealed class SetStoryObjectStateActionData
{
    [Authored] private StoryObjectData _storyObjectData = new();
    [Authored] private int _stateId = 0;

    public StoryObjectData StoryObjectData => _storyObjectData;

    public int StateId => _stateId;
}

/// <summary>How a character behaves at a place of the story.</summary>
public readonly record struct StoryPointAnimationByCharacterId(int CharacterId, string AnimationState);

/// <summary>Changes the music of one place of the story.</summary>
public sealed class SetMusicTrigger : IEventProgressTriggerWithDataProvider, ILastCompletedProgressTrigger
{
    [Authored] private StoryPointId _storyPointId = default;
    [Authored] private IMusicData? _musicData = null;

    private DataProvider? _dataProvider;

    public int StoryPointId => (int)_storyPointId;

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.SetMusic;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_musicData);
}

/// <summary>Changes the looks of objects of the story.</summary>
public sealed class StoryPointProgressEvent : IEventProgressTriggerWithDataProvider
{
    [Authored] private List<SetStoryObjectStateActionData> _storyObjectActionDatas = [];

    private DataProvider? _dataProvider;

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.StoryPointProgress;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_storyObjectActionDatas);
}

public sealed class SetStoryPointCharacterAnimationTrigger : IEventProgressTriggerWithDataProvider
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private string _animationState = "";

    private DataProvider? _dataProvider;

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.SetStoryPointCharacterAnimation;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(new StoryPointAnimationByCharacterId((int)_characterId, _animationState));
}
