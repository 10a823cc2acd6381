using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Tests.Context.Scripts;

/// <summary>For scenes that have a board of their own: it is always there, and nobody has to load it.</summary>
public sealed class LevelEditorMatch3Module(
    Match3SceneLoader sceneLoader,
    ICommonMatch3Config commonMatch3Config,
    IMatch3RewardsBalancePart rewardsBalance,
    IMatch3ExtraMovesBalancePart extraMovesBalance,
    SignalBus signalBus,
    ISaveStateProvider saveStateProvider,
    ISaveEventDispatcher saveEventDispatcher,
    IMatch3Segmentation match3Segmentation,
    ILoseRateProvider loseRateProvider,
    IGameProgressData gameProgressData,
    ISideCharacterQuestsLauncher sideCharacterQuestsLauncher,
    ITokens tokens,
    Lazy<NewBoosters> newBoosters)
    : Match3Module(
        sceneLoader, commonMatch3Config, rewardsBalance, extraMovesBalance, signalBus, saveStateProvider, saveEventDispatcher, match3Segmentation,
        loseRateProvider, gameProgressData, sideCharacterQuestsLauncher, tokens, newBoosters)
{
    public override bool IsMatchThreeOpened() => true;
}
