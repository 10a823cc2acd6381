using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Game.Tests.Story;

public sealed class AnimalsTests : GameTest
{
    [Fact]
    public void ABirdFliesOffWhenSomebodyComesNear()
    {
        WaitForHome();
        var hollin = Scenes.Active.Find<CharactersDataLoader>()!.GetCharacterById(CharacterId.Lacey)!;
        hollin.IsFree = false;
        var bird = Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<FlyCharacterComponent>())
            .First(flier => flier.GetComponent<TapSensor>() is not null);
        Host.StepUntil(() => bird.IsPathDone, 10);
        var place = bird.Transform.Position;
        hollin.CharacterMover.TeleportToPosition(place);
        Host.StepUntil(() => Vector3.Distance(bird.Transform.Position, place) > 0.6f, 20);
        Host.StepUntil(() => bird.IsPathDone, 10);
    }
}
