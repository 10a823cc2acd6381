using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters;

/// <summary>What an answer asks for.</summary>
public interface IOptionCondition
{
    ConditionType ConditionType { get; }
}

public enum ConditionType
{
    None = -1,
    Attitude = 0,
}

/// <summary>Somebody must think well enough of the player.</summary>
public sealed record AttitudeCondition : IOptionCondition
{
    public CharacterId CharacterId { get; init; }

    public int Attitude { get; init; }

    public ConditionType ConditionType => ConditionType.Attitude;
}

/// <summary>Tests one kind of condition. Whoever adds a kind binds its checker.</summary>
public interface IConditionChecker
{
    ConditionType ConditionType { get; }

    bool Check(IOptionCondition condition);
}

/// <inheritdoc/>
public abstract class ConditionChecker<T> : IConditionChecker where T : IOptionCondition
{
    public abstract ConditionType ConditionType { get; }

    public bool Check(IOptionCondition condition) => condition is T own && Check(own);

    protected abstract bool Check(T condition);
}

public interface IDialogConditionSystem
{
    /// <summary>Lets pass what nobody can test, so that no player is stuck before an answer.</summary>
    bool CheckConditionForOption(IOptionCondition? condition);
}

public interface ICharacterAttitude
{
    /// <summary>0 for those who do not care.</summary>
    int GetAttitude(int characterId);

    /// <summary>They like the player a little more.</summary>
    void Please(int characterId);
}
