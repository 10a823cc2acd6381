using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.SideCharacterQuests;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>In the league's levels one colour has a picture of its own.</summary>
public sealed class SetSpriteColorWithTournamentAlternativeSprite : SetSpriteColor
{
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;

    [Authored] private SpriteInfo _tournamentSprite = new(default, null);

    protected override void ChangeColorSprite(ItemColor itemColor)
    {
        if (_championsTournament.WasTournamentActiveOnLastLevelLoad && itemColor == _tournamentSprite.color && !_sideCharacterQuestsLauncher.TryGetPlayingQuest(out _))
            Sprite = _tournamentSprite.sprite;
        else
            base.ChangeColorSprite(itemColor);
    }
}
