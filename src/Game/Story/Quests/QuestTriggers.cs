using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.GameProgress;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Builds an object one level further.</summary>
public sealed class UpgradeCityObjectQuestTrigger(CityObjectId id) : IEventProgressTriggerWithId, ICityObjectTrigger
{
    [Authored] private CityObjectId _id = id;

    public UpgradeCityObjectQuestTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UpgradeCityObject;

    public int TransmittedId => (int)_id;
}

/// <summary>Opens an area while the player watches.</summary>
public sealed class UnlockAreaQuestTrigger(AreaId id) : IEventProgressTriggerWithId
{
    [Authored] private AreaId _id = id;

    public UnlockAreaQuestTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.ShowArea;

    public int TransmittedId => (int)_id;
}

public sealed class InstantiateCityObjectQuestTrigger(CityObjectId id) : IEventProgressTriggerWithId, ICityObjectTrigger
{
    [Authored] private CityObjectId _id = id;

    public InstantiateCityObjectQuestTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.InstantiateCityObject;

    public int TransmittedId => (int)_id;
}

public sealed class RemoveCityObjectTrigger(CityObjectId id) : IEventProgressTriggerWithId, ICityObjectTrigger
{
    [Authored] private CityObjectId _id = id;

    public RemoveCityObjectTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.RemoveCityObject;

    public int TransmittedId => (int)_id;
}

public sealed class ImmediateUnlockAreaQuestTrigger(AreaId id) : IEventProgressTriggerWithId
{
    [Authored] private AreaId _id = id;

    public ImmediateUnlockAreaQuestTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.ImmediateShowArea;

    public int TransmittedId => (int)_id;
}

/// <summary>Closes an area at once. Nothing listens to it: areas that are open stay so.</summary>
public sealed class ImmediateLockAreaQuestTrigger(AreaId id) : IEventProgressTriggerWithId
{
    [Authored] private AreaId _id = id;

    public ImmediateLockAreaQuestTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.ImmediateHideArea;

    public int TransmittedId => (int)_id;
}

public sealed class UnlockNewCharacterFactsTrigger(CharacterId id) : IEventProgressTriggerWithId
{
    [Authored] private CharacterId _id = id;

    public UnlockNewCharacterFactsTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UnlockNewCharacterFacts;

    public int TransmittedId => (int)_id;
}

public sealed class UnlockCharacterTrigger(CharacterId id) : IEventProgressTriggerWithId
{
    [Authored] private CharacterId _id = id;

    public UnlockCharacterTrigger()
        : this(default)
    {
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UnlockCharacter;

    public int TransmittedId => (int)_id;
}

/// <summary>Carries the character's id and then the quest's.</summary>
public sealed class UnlockSideCharacterQuestTrigger : IEventProgressTriggerWithDataProvider
{
    [Authored] private CharacterId _characterId = default;
    [Authored] private string _questId = "";

    private DataProvider? _dataProvider;

    public UnlockSideCharacterQuestTrigger()
    {
    }

    public UnlockSideCharacterQuestTrigger(int characterId, string questId)
    {
        _characterId = (CharacterId)characterId;
        _questId = questId;
        _dataProvider = new DataProvider(characterId, questId);
    }

    public int CharacterId
    {
        get => (int)_characterId;
        set => _characterId = (CharacterId)value;
    }

    public string QuestId
    {
        get => _questId;
        set => _questId = value;
    }

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.UnlockSideCharacterQuest;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(CharacterId, _questId);
}

/// <summary>Opens a part of the game for good.</summary>
public sealed class PersistentQuestProgressTrigger : IPersistentProgressTrigger
{
    [Authored] private PersistentProgressTriggerType _triggerType = default;

    public PersistentProgressTriggerType TriggerType => _triggerType;
}
