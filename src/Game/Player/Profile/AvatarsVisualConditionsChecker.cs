namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Keeps faces off the pages while nobody can earn them. Whoever has one always sees it.</summary>
public sealed class AvatarsVisualConditionsChecker
{
    private readonly List<IAvatarVisualCondition> _conditions = [];

    public void AddCondition(IAvatarVisualCondition condition) => _conditions.Add(condition);

    public void RemoveCondition(IAvatarVisualCondition condition) => _conditions.Remove(condition);

    public bool NeedDraw(string avatarId, AvatarUnlockConditionType conditionType) =>
        _conditions.TrueForAll(condition => condition.NeedDraw(avatarId, conditionType));
}
