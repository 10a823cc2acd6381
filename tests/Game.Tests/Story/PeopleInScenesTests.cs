using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Game.Tests.Story;

public sealed class PeopleInScenesTests : GameTest
{
    private readonly ICharacter _hollin;
    private readonly ICharacter _penny;

    public PeopleInScenesTests()
    {
        WaitForHome();
        _hollin = Lead(CharacterId.Lacey, new Vector2(-1.7f, -2.35f));
        _penny = Lead(CharacterId.Penny, new Vector2(-0.85f, -2.86f));
    }

    [Fact]
    public void AThingGoesFromHandToHandToTheGroundAndUpAgain()
    {
        var roll = new Props { PropsKey = PropsId.Pretzel, BodyKey = BodyPartId.LeftHand };
        var (giver, taker) = (PropsOf(_penny), PropsOf(_hollin));
        giver.AttachPropsToBodyParts(roll);
        var thing = giver.GetProps(PropsId.Pretzel)!;

        taker.TakePropsFrom(giver, roll);
        Host.Step(60);
        Assert.Null(giver.GetProps(PropsId.Pretzel));
        Assert.Equal((thing, Vector3.Zero), (taker.GetProps(PropsId.Pretzel), thing.Transform.LocalPosition));

        taker.DetachPropsFromBodyParts(PropsId.Pretzel);
        Host.Step(60);
        Assert.Equal(_hollin.SceneObject.Transform.Position.Y, thing.Transform.Position.Y, 0.05f);

        taker.AttachPropsToBodyParts(roll);
        Host.Step(60);
        Assert.Equal((thing, Vector3.Zero), (taker.GetProps(PropsId.Pretzel), thing.Transform.LocalPosition));

        // Whoever is quicker than what still falls has it all the same, and nothing is left behind of what goes on its way.
        taker.DetachPropsFromBodyParts(PropsId.Pretzel);
        Host.Step(3);
        taker.AttachPropsToBodyParts(roll);
        Host.Step(60);
        Assert.Equal(Vector3.Zero, thing.Transform.LocalPosition);
        taker.ThrowProps(PropsId.Pretzel, _penny.SceneObject.Transform.Position, 1);
        Host.Step(3);
        taker.DestroyAllProps();
        Host.Step(3);
        Assert.False(thing.Exists());
    }

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.5f, 0.93f)]
    [InlineData(0.1f, 0.6f)]
    [InlineData(0.9f, 0.93f)]
    [InlineData(0.99f, 0.5f)]
    public void ABubbleStaysOnTheScreenAsLongAsItsPersonIsSeen(float x, float y)
    {
        var camera = Camera.Main!;
        var head = _hollin.SceneObject.Find("Figure/Bubble")!.Transform;
        _hollin.Say("say_hollin_1", 5);
        Host.Step(60);
        camera.Transform.Position += (head.Position - camera.ViewportToWorld(new Vector2(x, y))) * new Vector3(1, 1, 0);
        Host.Step(2);
        var body = (RectTransform)Scenes.Active.Find<CharacterBubbleHint>()!.SceneObject.Find("Body")!.Transform;
        var canvas = body.SceneObject.GetComponentInParents<Canvas>()!;
        foreach (var corner in (Vector2[])[body.Rect.Min, body.Rect.Max])
        {
            var place = canvas.WorldToScreen(body.LocalToWorld(new Vector3(corner, 0)));
            Assert.InRange(place.X, 0, Screen.Size.X);
            Assert.InRange(place.Y, 0, Screen.Size.Y);
        }
    }

    [Theory]
    [InlineData("say_hello", "say_ready", "", 0.5f, 2)]
    [InlineData("say_hollin_1", "say_penny_1", "", 0.5f, 2)]
    [InlineData("say_hollin_1", "say_penny_1", "", 0.85f, 1)]
    [InlineData("say_storm_way", "say_storm_way", "shout", 0.5f, 1)]
    public void TwoWhoSpeakAtOnceCanBeReadIfThereIsRoomForBoth(string first, string second, string way, float x, int shown)
    {
        _penny.CharacterMover.TeleportToPosition(_hollin.SceneObject.Transform.Position + new Vector3(0.65f, 0, 0));
        var camera = Camera.Main!;
        camera.Transform.Position += new Vector3(_hollin.SceneObject.Transform.Position.X + 0.3f - camera.ViewportToWorld(new Vector2(x, 0)).X, 0, 0);
        _hollin.Say(first, 5, dialogueType: way);
        Host.Step(60);
        _penny.Say(second, 5, dialogueType: way);
        Host.Step(60);
        var bodies = Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<CharacterBubbleHint>()).Select(bubble => (RectTransform)bubble.SceneObject.Find("Body")!.Transform)
            .Select(body => (Left: body.LocalToWorld(new Vector3(body.Rect.Min, 0)).X, Right: body.LocalToWorld(new Vector3(body.Rect.Max, 0)).X)).Order().ToList();
        Assert.Equal(shown, bodies.Count);
        Assert.True(bodies[0].Left == bodies[^1].Left || bodies[0].Right < bodies[^1].Left + 40);
    }

    [Fact]
    public void WhoSpeaksUnderAWishLeavesItToThePlayersFinger()
    {
        var wish = Scenes.Active.Find<QuestGiverBubble>()!;
        var place = Scenes.Active.Find<IQuestGiversDistributor>()!.ActiveQuestGivers[0]!.QuestGiverBubbleController!.BubbleReferenceTransform.Position;
        _hollin.CharacterMover.TeleportToPosition(place - new Vector3(0, 0.8f, 0));
        _hollin.Say("say_hello", 5);
        Host.Step(60);
        var (speech, free) = (((RectTransform)Scenes.Active.Find<CharacterBubbleHint>()!.SceneObject.Find("Body")!.Transform).ShareOfCanvas(), ((RectTransform)wish.Transform).ShareOfCanvas());
        Assert.False(speech.Overlaps(free));
    }

    [Fact]
    public void WhoWatchesSomebodyTurnsRoundAsTheyPass()
    {
        _hollin.CharacterMover.RotateToTarget(_penny.SceneObject.Transform.Position);
        _hollin.Animation.SetLookAtTarget(_penny.SceneObject.Transform);
        Host.Step(30);
        Assert.True(LooksRight());
        _penny.CharacterMover.TeleportToPosition(new Vector3(-2.8f, -2.35f, 0));
        Host.Step(30);
        Assert.False(LooksRight());
    }

    [Fact]
    public void WhoSpeaksFirstTurnsToWhomTheyTalkTo()
    {
        _hollin.CharacterMover.RotateToPosition(270);
        Host.Step(30);
        Assert.False(LooksRight());
        Scenes.Active.Find<CharactersDataLoader>()!.ListenTo(CharacterId.Lacey);
        Host.Step(30);
        Assert.True(LooksRight());
    }

    [Fact]
    public void WetFeetDryOnTheWay()
    {
        var feet = _hollin.SceneObject.GetComponent<CharacterFootprints>()!;
        feet.LeaveWater();
        _hollin.CharacterMover.SetTarget(new Vector3(-3.8f, -2.25f, 0));
        Host.StepUntil(() => _hollin.CharacterMover.IsPathDone, 20);
        Assert.True(feet.IsActiveFootprint);
        _hollin.CharacterMover.SetTarget(new Vector3(-1.7f, -2.35f, 0));
        Host.StepUntil(() => _hollin.CharacterMover.IsPathDone, 20);
        Assert.False(feet.IsActiveFootprint);
    }

    [Fact]
    public void WhoLeapsStaysWhereTheyLandAndGoesOnFromThere()
    {
        var (place, body) = (_hollin.SceneObject.Transform, _hollin.SceneObject.Find("Figure")!.GetComponent<SkeletonRenderer>()!);
        var start = place.Position;
        var (before, farthestStep) = (BodyX(), 0f);
        var once = Leap(0);
        // The next one begins as soon as the first is over, and leads as far again.
        Assert.Equal(once * 2, Leap(0.5f), 0.1f);
        Assert.InRange(once, 0.4f, 1);
        Assert.Equal(start.Y, place.Position.Y);
        Assert.Equal(0, body.Transform.LocalPosition.X);
        // Nobody slides or jumps back on the way into the next move.
        Assert.InRange(farthestStep, 0, 0.05f);
        Assert.Equal(place.Position.X, BodyX(), 0.01f);

        float Leap(float rest)
        {
            var seconds = _hollin.Animation.PlaySingleAnimation("leap");
            _hollin.CharacterMover.SetTransformToAnimationPosition(seconds);
            for (var frame = 0; frame < (seconds + rest) * 60; frame++)
            {
                Host.Step(1);
                farthestStep = Math.Max(farthestStep, Math.Abs(BodyX() - before));
                before = BodyX();
            }
            return Math.Abs(place.Position.X - start.X);
        }

        float BodyX() => body.Transform.LocalToWorld(new Vector3(body.Skeleton.PlaceOf("hip")!.Value.Translation.X * 0.01f, 0, 0)).X;
    }

    [Fact]
    public void ASlowLookTakesItsTimeAndTheNextIsAsQuickAsEver()
    {
        var sky = new SceneObject("Sky");
        sky.Transform.Position = _hollin.SceneObject.Transform.Position + new Vector3(0.1f, 5, 0);
        _hollin.Animation.TimeRotation = 2;
        _hollin.Animation.SetLookAtTarget(sky.Transform);
        Host.Step(20);
        Assert.InRange(HeadTurn(), 0, 9);
        Host.Step(110);
        Assert.InRange(HeadTurn(), 13, 27);
        _hollin.IsFree = true;
        _hollin.IsFree = false;
        Host.Step(30);
        Assert.InRange(HeadTurn(), 0, 9);

        float HeadTurn()
        {
            var place = _hollin.SceneObject.Find("Figure")!.GetComponent<SkeletonRenderer>()!.Skeleton.PlaceOf("neck")!.Value;
            return Math.Abs(MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI));
        }
    }

    [Fact]
    public void WhoeverIsLetGoGoesAboutTheirDayWhileTheOthersStay()
    {
        var people = Scenes.Active.Find<CharactersDataLoader>()!;
        PropsOf(_penny).AttachPropsToBodyParts(new Props { PropsKey = PropsId.Pretzel, BodyKey = BodyPartId.LeftHand }, isHidden: true);
        Assert.False(PropsOf(_penny).GetProps(PropsId.Pretzel)!.IsActive);
        PropsOf(_penny).ShowProps(0.2f);
        Host.Step(30);
        Assert.Equal((true, Vector3.One), (PropsOf(_penny).GetProps(PropsId.Pretzel)!.IsActive, PropsOf(_penny).GetProps(PropsId.Pretzel)!.Transform.LocalScale));
        people.ResetCharactersMovementAndRotations(true, [CharacterId.Lacey]);
        Assert.Equal((true, false), (_hollin.IsFree, _penny.IsFree));
        people.ResetCharactersMovementAndRotations(false, []);
        Assert.True(_penny.IsFree);
    }

    private bool LooksRight() => _hollin.SceneObject.Find("Figure")!.Transform.LocalScale.X > 0;

    private static CharacterPropsComponent PropsOf(ICharacter person) => person.SceneObject.GetComponent<CharacterPropsComponent>()!;

    private static ICharacter Lead(CharacterId id, Vector2 place)
    {
        var person = Scenes.Active.Find<CharactersDataLoader>()!.GetCharacterById(id)!;
        person.IsFree = false;
        person.CharacterMover.TeleportToPosition(new Vector3(place, 0));
        return person;
    }
}
