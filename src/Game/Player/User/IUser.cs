namespace Orvat.Framework.User;

/// <summary>The player of this installation.</summary>
public interface IUser : IModule
{
    IUserData UserData { get; }

    /// <summary>Switches to another player, whom the path manager names already.</summary>
    void SetUserId(string userId);
}
