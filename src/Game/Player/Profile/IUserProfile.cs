using Orvat.Framework;

namespace Orvat.DeveVudodad.UserAvatars;

/// <summary>The name and the picture that stand for the player.</summary>
public interface IUserProfile : IModule
{
    /// <summary>The chosen avatar's id.</summary>
    string AvatarUrl { get; }

    /// <summary>An avatar that no longer exists gives way to one that the player has.</summary>
    void OverrideEmptyAvatar();

    /// <summary>Others are about to see the player, who may have no name but a number. Asks only once, and ends when they have answered, or don't want to.</summary>
    Task AskForName();

    /// <summary>The ids of all that there are.</summary>
    IReadOnlyList<string> GetVisibleAvatarUrls();

    /// <summary>None for an unknown id.</summary>
    SceneObject? InstantiateAvatar(string avatarId, Transform container, bool isBigAvatar = false);
}
