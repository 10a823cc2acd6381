using Engine.Animation;

namespace Engine.Tests;

public class SkeletonTests
{
    private readonly List<string> _calls = [];

    private readonly Skeleton _skeleton = new(new SkeletonData
    {
        Bones = [new Bone { Name = "hip" }, new Bone { Name = "head", Parent = "hip", At = new Vector2(0, 100) }],
        Slots = [new Slot { Name = "head", Bone = "head", Pictures = [new SlotPicture { Sprite = Picture() }] }],
        Animations =
        [
            new SkeletalAnimation
            {
                Name = "lean",
                Length = 1,
                Bones = [new BoneTrack { Bone = "hip", Keys = [new BoneKey(), new BoneKey { At = 1, Turn = 90, Ease = Ease.Linear }] }],
            },
            new SkeletalAnimation { Name = "jump", Length = 0.5f, Bones = [new BoneTrack { Bone = "hip", Keys = [new BoneKey { Move = new Vector2(0, 50) }] }] },
        ],
    });

    [Fact]
    public void CompletesAtTheEndOfEveryLoopAndTheHandlerMayStartTheNext()
    {
        var entry = _skeleton.Play("lean", isLooped: true)!;
        entry.Completed += ended => _calls.Add(ended.Animation.Name);
        _skeleton.Completed += ended =>
        {
            if (_calls.Count == 2 && ended.Animation.Name == "lean")
                _skeleton.Play("jump");
        };
        for (var step = 0; step < 5; step++)
            _skeleton.Advance(0.5f);
        Assert.Equal(["lean", "lean"], _calls);
        Assert.Equal("jump", _skeleton.Current()!.Animation.Name);
        Assert.True(_skeleton.Current()!.IsOver);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void TellsOfEachMomentThatItComesPast(bool isLooped, int times)
    {
        var hop = new SkeletalAnimation { Name = "hop", Length = 1, Moments = [new AnimationMoment { Name = "land", At = 0.6f }] };
        var skeleton = new Skeleton(new SkeletonData { Bones = [new Bone { Name = "hip" }], Animations = [hop] });
        skeleton.Reached += _calls.Add;
        skeleton.Play("hop", isLooped);
        foreach (var step in new[] { 0.5f, 0.2f, 0, 0.2f, 0.75f, 1 })
            skeleton.Advance(step);
        Assert.Equal(Enumerable.Repeat("land", times), _calls);
    }

    [Fact]
    public void AnUpdateByNothingShowsTheFirstFrameAndBonesCarryEachOther()
    {
        _skeleton.Play("jump");
        _skeleton.Advance(0);
        Assert.Equal(new Vector2(0, 150), Head());

        _skeleton.Play("lean");
        _skeleton.Advance(1);
        Assert.True(Vector2.Distance(new Vector2(-100, 0), Head()) < 0.01f);
    }

    [Fact]
    public void AFigureThatStandsStillIsOnlyPosedAnewWhenSomethingChangesIt()
    {
        _skeleton.Play("lean");
        _skeleton.Advance(2);
        var version = _skeleton.Version;
        _skeleton.Advance(0.1f);
        Assert.Equal(version, _skeleton.Version);

        _skeleton.Turn("hip", -90);
        _skeleton.Advance(0.1f);
        Assert.True(Vector2.Distance(new Vector2(0, 100), Head()) < 0.01f);
    }

    [Fact]
    public void QueuedAnimationsFollowAndMixIn()
    {
        Assert.Null(_skeleton.Play("unknown"));
        _skeleton.Play("jump");
        _skeleton.Queue("lean", mixDuration: 1);
        _skeleton.Advance(0.5f);
        Assert.Equal("lean", _skeleton.Current()!.Animation.Name);
        _skeleton.Advance(0.5f);
        var head = Head();
        Assert.True(head.X < -10 && head.Y > 100, $"half way between jumping and leaning, not {head}");
    }

    [Fact]
    public void ASkinChoosesAmongPicturesOfOneName()
    {
        var (plain, leaf) = (Picture(), Picture());
        var skeleton = new Skeleton(new SkeletonData
        {
            Bones = [new Bone { Name = "hip" }],
            Slots = [new Slot { Name = "hat", Bone = "hip", Pictures = [new SlotPicture { Skin = "leaf", Sprite = leaf }, new SlotPicture { Sprite = plain }] }],
        });
        Assert.Same(plain, skeleton.PictureOf(0, out _, out _)!.Sprite);
        skeleton.Skin = "leaf";
        skeleton.Advance(0);
        Assert.Same(leaf, skeleton.PictureOf(0, out _, out _)!.Sprite);
    }

    private static Sprite Picture() => new()
    {
        Name = "head",
        Texture = Graphics.Device.CreateTexture(1, 1, false),
        TextureRect = new Rect(0, 0, 1, 1),
        Size = Vector2.One,
    };

    private Vector2 Head()
    {
        _skeleton.PictureOf(0, out var place, out _);
        return place.Translation;
    }
}
