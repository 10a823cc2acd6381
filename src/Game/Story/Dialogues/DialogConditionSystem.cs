namespace Orvat.DeveVudodad.Characters.Impl;

/// <inheritdoc cref="IDialogConditionSystem"/>
public sealed class DialogConditionSystem(List<IConditionChecker> conditionCheckers) : IDialogConditionSystem
{
    public bool CheckConditionForOption(IOptionCondition? condition)
    {
        if (condition is null)
            return true;
        if (conditionCheckers.FindLast(checker => checker.ConditionType == condition.ConditionType) is not { } found)
        {
            Log.Warning("#DialogConditionSystem# No checker registered for condition type . Condition will be considered as passed.");
            return true;
        }
        try
        {
            return found.Check(condition);
        }
        catch (Exception exception)
        {
            Log.Error($"#DialogConditionSystem# Error checking condition {condition.ConditionType}: {exception.Message}");
            return true;
        }
    }
}

public sealed class AttitudeConditionChecker(ICharacterAttitude characterAttitude) : ConditionChecker<AttitudeCondition>
{
    public override ConditionType ConditionType => ConditionType.Attitude;

    protected override bool Check(AttitudeCondition condition) => characterAttitude.GetAttitude((int)condition.CharacterId) >= condition.Attitude;
}

public sealed class CharactersAttitude(ICharactersAttitudeSave save) : ICharacterAttitude
{
    public int GetAttitude(int characterId) => save.AttitudeById.TryGetValue(characterId, out var attitude) ? attitude : 0;

    public void Please(int characterId) => save.AttitudeById[characterId] = GetAttitude(characterId) + 1;
}
