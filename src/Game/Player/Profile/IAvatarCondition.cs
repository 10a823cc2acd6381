using Orvat.DeveVudodad.UserAvatars.Impl;

namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>A running event that faces are earned with, other than by what the profile counts itself.</summary>
public interface IAvatarCondition
{
    bool IsEarned(AvatarUnlockCondition condition);
}

/// <summary>Somebody may have earned a face, and shall have it at once.</summary>
public sealed record AvatarProgressSignal;
