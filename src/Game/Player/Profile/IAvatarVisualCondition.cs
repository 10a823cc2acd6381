using Orvat.DeveVudodad.UserAvatars.Impl;

namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>Says whether a face can be earned now. It has nothing against those that it doesn't know.</summary>
public interface IAvatarVisualCondition
{
    bool NeedDraw(string avatarId, AvatarUnlockConditionType conditionType);
}
