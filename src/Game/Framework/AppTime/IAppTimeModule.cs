namespace Orvat.Framework.AppTime;

/// <summary>A clock that players cannot turn.</summary>
public interface IAppTimeModule : IModule
{
    /// <summary>UTC; the lowest date of all until the clock is set.</summary>
    DateTime GetDateTime();
}
