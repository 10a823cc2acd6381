using Engine.Animation;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Who sits where, in something that moves.</summary>
public sealed record CharacterInstantiationData
{
    public CharacterId CharacterId { get; init; }

    public Vector3 Position { get; init; }
}

/// <summary>
/// Lets people ride on its object, dressed as they are now. A timeline knows each by their name. Where they stood before they are not seen meanwhile;
/// who does not live on the island yet stays away.
/// </summary>
public sealed class BalloonCharactersInstantiator : FrameworkBehaviour<ICharactersControlMechanism>
{
    [Inject] private ICharactersControlMechanism _mechanism = null!;
    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private IAssets _assetsModule = null!;

    [Authored] private List<CharacterInstantiationData> _charactersInstantiationDates = [];

    private BaseCharactersDataLoader? _people;

    private IEnumerable<CharacterInstantiationData> Passengers => _charactersInstantiationDates.Where(passenger => _mechanism.ActiveCharacters.Contains(passenger.CharacterId));

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _people = SceneObject.Scene?.Find<BaseCharactersDataLoader>();
        foreach (var passenger in Passengers)
        {
            var person = _assetsModule.GetAsset(_resources.GetCharacterTemplate(passenger.CharacterId)!)!;
            var figure = FigureOf(person).SceneObject.Create(SceneObject).RequireComponent<SkeletonRenderer>();
            figure.SceneObject.Name = $"{passenger.CharacterId}";
            figure.Transform.LocalPosition = passenger.Position;
            figure.Skeleton.Skin = _mechanism.GetActiveMaterialForCharacter(passenger.CharacterId);
            // The same light falls on them, though they may just be fading where they stood.
            if (_people?.GetCharacterById(passenger.CharacterId) is { } known)
                figure.Color = FigureOf(known.SceneObject).Color with { A = 1 };
        }
    }

    protected override void OnEnable() => ShowThoseAshore(false);

    protected override void OnDisable() => ShowThoseAshore(true);

    private void ShowThoseAshore(bool isVisible)
    {
        if (_people.OrNone() is { } people)
            foreach (var passenger in Passengers)
                people.SetCharacterVisibility(passenger.CharacterId, isVisible && _mechanism.TryGetCharacterVisibility(passenger.CharacterId));
    }

    private static SkeletonRenderer FigureOf(SceneObject person) => person.GetComponentInChildren<SkeletonRenderer>(includeInactive: true)!;
}
