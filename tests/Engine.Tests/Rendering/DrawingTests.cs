namespace Engine.Tests;

/// <summary>A world of 10 × 10 units whose sprites are told apart by where they stand.</summary>
public sealed class DrawingTests : IDisposable
{
    private readonly TestContent _content = new(("sorting-layers.xml", "<SortingLayers names=\"Default, Effects\" />"));
    private readonly RecordingDevice _device = new();
    private readonly Sprite _dot;

    public DrawingTests()
    {
        Graphics.Device = _device;
        new SceneObject("Camera").AddComponent<Camera>().HalfHeight = 5;
        Screen.Resize(new Vector2(1000, 1000));
        _dot = Dot();
    }

    public void Dispose()
    {
        Graphics.Device = new NullGraphicsDevice();
        _content.Dispose();
    }

    [Fact]
    public void LayersComeBeforeOrdersBeforeDepths()
    {
        Add(at: 4).SortingLayer = "Effects";
        Add(at: 3).SortingOrder = 1;
        Add(at: 2, depth: -1);
        Add(at: 0, depth: 2).SortingOrder = -100_000;
        Add(at: 1, depth: 1);

        Assert.Equal([0, 1, 2, 3, 4], Draw());
        Assert.Equal(1, _device.Batches);
    }

    [Fact]
    public void EqualsKeepTheirOrderWhenOthersLeave()
    {
        var first = Add(at: 0);
        Add(at: 1);
        Add(at: 2);
        Add(at: 3);
        first.SceneObject.DestroyNow();
        Assert.Equal([1, 2, 3], Draw());
        Add(at: 4);
        Assert.Equal([1, 2, 3, 4], Draw());
    }

    [Fact]
    public void PicturesOfOneDepthAreDrawnTogether()
    {
        var other = Dot();
        for (var i = 0; i < 4; i++)
            Add(at: i).Sprite = i % 2 == 0 ? _dot : other;
        Assert.Equal([0, 2, 1, 3], Draw());
        Assert.Equal(2, _device.Batches);
    }

    [Fact]
    public void WhatIsOutOfSightCostsNothing()
    {
        Add(at: 0);
        Add(at: 40);
        Assert.Equal([0], Draw());
        Camera.Main!.Transform.LocalPosition = new Vector3(40, 0, 0);
        Assert.Equal([40], Draw());
    }

    [Fact]
    public void WhatCannotBeDrawnIsLoggedOnceAndMissing()
    {
        using var log = new LogLines();
        Add(at: 0).Sprite = new Sprite(() => throw new IOException("the picture is gone")) { TextureRect = default, Size = new Vector2(100) };
        Add(at: 1);
        Assert.Equal([1], Draw());
        Assert.Equal([1], Draw());
        Assert.Single(log.Lines, line => line.Contains("the picture is gone"));
    }

    [Fact]
    public void ASizeOfItsOwnIsIndependentOfThePicture()
    {
        var sprite = Add(at: 0);
        sprite.DrawMode = SpriteDrawMode.Sliced;
        sprite.Size = new Vector2(3, 2);
        sprite.IsFlippedX = true;
        Assert.Equal(new Rect(-1.5f, -1, 3, 2), sprite.Bounds);
        sprite.DrawMode = SpriteDrawMode.Simple;
        Assert.Equal(new Vector2(1), sprite.Size);
    }

    [Fact]
    public void AMovingPictureAllocatesNothing()
    {
        var sprites = Enumerable.Range(0, 50).Select(i => Add(at: i / 20f)).ToArray();
        sprites[0].Material = new Material { Shader = "blur" };
        sprites[0].SceneObject.AddComponent(typeof(Trail), added => ((Trail)added).Sprite = _dot);
        var particles = sprites[1].SceneObject.AddComponent<Particles>();
        (particles.Sprites, particles.Rate, particles.IsLooped) = ([_dot], 60, true);
        Graphics.Device = new NullGraphicsDevice();

        void Play(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                foreach (var sprite in sprites)
                    sprite.Transform.LocalPosition += new Vector3(0, 0.01f, 0.01f);
                FrameLoop.Step(1 / 60f);
                Picture.Draw();
            }
        }
        Play(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(50);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void WhatASolidPictureHidesIsNotPainted()
    {
        const float Both = 64 + 16;
        _dot.Texture.SolidParts.Add(new Rect(0, 0, 1, 1));
        Add(at: 0, depth: 2).Transform.LocalScale = new Vector3(8);
        var front = Add(at: 0);
        front.Transform.LocalScale = new Vector3(4);
        // Its edge may be soft.
        Assert.Equal(Both - 3.96f * 3.96f, Paint(), 0.01f);

        front.Color = new Color(1, 1, 1, 0.9f);
        Assert.Equal(Both, Paint(), 0.01f);
        front.Color = Color.White;

        // What lies behind the front may be seen at its edge.
        var soft = Add(at: 0, depth: 1);
        soft.Material = new Material { Shader = "blur" };
        Assert.Equal(Both + 1, Paint(), 0.01f);
        soft.SceneObject.DestroyNow();

        // Here the front itself is hidden.
        var mask = new SceneObject("Mask");
        mask.Transform.LocalPosition = new Vector3(0, 0, -1);
        mask.AddComponent<DepthMask>().SortingOrder = -1;
        Assert.InRange(Paint(), Both, 100);

        float Paint()
        {
            Picture.Draw();
            return _device.Area;
        }
    }

    /// <summary>It would end in a hard edge until it is as old as it gets.</summary>
    [Fact]
    public void AYoungTrailFadesOverWhatThereIsOfIt()
    {
        var head = new SceneObject("Head");
        head.AddComponent(typeof(Trail), added => (((Trail)added).Sprite, ((Trail)added).Lifetime) = (_dot, 10));
        for (var x = 0; x < 3; x++)
        {
            head.Transform.LocalPosition = new Vector3(x, 0, 0);
            FrameLoop.Step(0.1f);
        }
        Picture.Draw();
        // Where its older half begins.
        Assert.InRange(_device.Alpha, 120u, 135u);
    }

    [Fact]
    public void WhatFixedStepsMoveIsDrawnBetweenThem()
    {
        GameTime.FixedStep = 0.1f;
        var sprite = Add(at: 0);
        var walker = sprite.SceneObject.AddComponent<Walker>();
        var smoothing = sprite.SceneObject.AddComponent<StepSmoothing>();

        FrameLoop.Step(0.15f);
        Assert.Equal([0.5f], Draw());
        Assert.Equal(1, sprite.Transform.Position.X);
        FrameLoop.Step(0.12f);
        Assert.Equal([1.7f], Draw());

        // Moved by hand, it is where it was put.
        sprite.Transform.LocalPosition = new Vector3(3, 0, 0);
        Assert.Equal([3], Draw());

        walker.Stride = -5;
        walker.Moved = smoothing.Jump;
        FrameLoop.Step(0.08f);
        Assert.Equal([-2], Draw());
    }

    private static Sprite Dot() => new()
    {
        Name = "dot",
        Texture = Graphics.Device.CreateTexture(1, 1, false),
        TextureRect = new Rect(0, 0, 1, 1),
        Size = new Vector2(100),
    };

    private SpriteRenderer Add(float at, float depth = 0)
    {
        var sprite = new SceneObject("Dot").AddComponent<SpriteRenderer>();
        sprite.Sprite = _dot;
        sprite.Transform.LocalPosition = new Vector3(at, 0, depth);
        return sprite;
    }

    /// <summary>The middles of all sprites, in the order of drawing.</summary>
    private List<float> Draw()
    {
        Picture.Draw();
        return [.. _device.Edges.Chunk(2).Select(edges => (edges[0] + edges[1]) / 2)];
    }

    private sealed class Walker : Component
    {
        public float Stride { get; set; } = 1;

        public Action? Moved { get; set; }

        protected override void OnFixedStep()
        {
            Transform.LocalPosition += new Vector3(Stride, 0, 0);
            Moved?.Invoke();
        }
    }
}
