using Engine.Animation;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Dresses a figure that stands in a window as its person is dressed when it appears.</summary>
public sealed class FigureClothes : FrameworkBehaviour<ICharactersControlMechanism>
{
    [Inject] private ICharactersControlMechanism _mechanism = null!;

    [Authored] private SkeletonGraphic _figure = null!;
    [Authored] private CharacterId _characterId = default;

    protected override void OnEnable() => _figure.Skeleton.Skin = _mechanism.GetActiveMaterialForCharacter(_characterId);
}
