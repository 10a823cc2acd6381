namespace Orvat.Framework.Cheats.Impl;

/// <summary>Shows one entry.</summary>
public interface ICheatsView
{
    void Init(CheatItem item);
}
