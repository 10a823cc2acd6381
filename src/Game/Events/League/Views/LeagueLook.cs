using Engine.Animation;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>What stands on the board for one colour alone has its own picture, or its figure its own skin, in the league's levels.</summary>
public sealed class LeagueLook : Component
{
    [Authored] private Sprite? _sprite = null;
    [Authored] private string _skin = "";

    /// <summary>Not for a side story whose window opens at home after such a level.</summary>
    public static bool IsShown =>
        OrvatFramework.Resolve<IMatch3Scene>() is not null
        && OrvatFramework.Resolve<IChampionsTournament>() is { WasTournamentActiveOnLastLevelLoad: true }
        && OrvatFramework.Resolve<ISideCharacterQuestsLauncher>()?.IsQuestPlaying() != true;

    protected override void OnWake()
    {
        if (!IsShown)
            return;
        if (_sprite is not null)
            SceneObject.RequireComponent<SpriteRenderer>().Sprite = _sprite;
        if (_skin.Length > 0)
            SceneObject.RequireComponent<SkeletonRenderer>().Skeleton.Skin = _skin;
    }
}
