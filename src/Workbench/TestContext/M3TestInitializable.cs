using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saves;

namespace Tests.Context.Scripts;

/// <summary>Begins with the save of a new player who has all boosters. It stays in memory.</summary>
public sealed class M3TestInitializable(ISaveStateProvider saveStateProvider, ITokens tokens, ICommonMatch3Config match3Config) : IInitializable
{
    public void Initialize()
    {
        saveStateProvider.MakeCurrent(saveStateProvider.GetDefaultSave());
        foreach (var boosterId in match3Config.BoostersConfigIds)
            saveStateProvider.BoosterSave.SetBoosterUnlocked(boosterId, true);
        tokens.Initialize();
    }
}
