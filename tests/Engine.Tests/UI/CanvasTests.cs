using Engine.Animation;
using Engine.UI;

namespace Engine.Tests;

public sealed class CanvasTests : IDisposable
{
    private readonly Stage _stage = new();
    private readonly RecordingDevice _device = new();

    public CanvasTests() => Graphics.Device = _device;

    public void Dispose() => Graphics.Device = new NullGraphicsDevice();

    [Fact]
    public void GroupsMasksAndPressedButtonsChangeOnlyHowThingsAreDrawn()
    {
        var button = _stage.Add<Button>(new Rect(100, 100, 100, 100));
        button.SceneObject.AddComponent<Image>();
        button.SceneObject.AddComponent<CanvasGroup>().Alpha = 0.5f;
        _stage.Add<Image>(new Rect(300, 300, 10, 10), button.SceneObject);
        Assert.Equal([100, 200, 400, 410], Draw());
        Assert.Equal(128u, _device.Alpha);

        _stage.Player.Down(new Vector2(150, 150));
        Draw();
        Stage.Step(20);
        Assert.Equal([103.5f, 196.5f, 382.5f, 391.8f], Draw());
        Assert.Equal(new Rect(100, 100, 100, 100), ((RectTransform)button.Transform).WorldBounds());

        button.SceneObject.AddComponent<RectMask>();
        _stage.Player.Up();
        button.Interactable = false;
        Draw();
        Stage.Step(60);
        Assert.Equal([100, 200], Draw());
    }

    [Fact]
    public void EqualCanvasesLieInTheOrderOfTheirCreationHoweverTheyAreDrawn()
    {
        _stage.Add<Image>(new Rect(0, 0, 10, 10));
        var second = new SceneObject("Second", isRect: true).AddComponent<Canvas>();
        var third = new SceneObject("Third", isRect: true).AddComponent<Canvas>();
        var onSecond = _stage.Add<Image>(new Rect(40, 0, 20, 20), second.SceneObject);
        _stage.Add<Image>(new Rect(20, 0, 30, 30), third.SceneObject).IsRaycastTarget = false;
        _stage.Canvas.SceneObject.SetActive(false);
        _stage.Canvas.SceneObject.SetActive(true);

        Assert.Equal([40, 60, 20, 50, 0, 10], Draw());
        Assert.Same(onSecond, EventSystem.Raycast(new Vector2(45, 5)).Graphic);
        second.SortingOrder = 1;
        Assert.Equal([20, 50, 0, 10, 40, 60], Draw());
    }

    [Fact]
    public void WhatIsSortedByItselfComesOutOfAList()
    {
        var list = _stage.Add<RectMask>(new Rect(0, 0, 100, 100)).SceneObject;
        var bubble = _stage.Add<Image>(new Rect(150, 0, 20, 20), list).SceneObject;
        _stage.Add<Image>(new Rect(140, 0, 60, 20));
        Assert.Equal([140, 200], Draw());

        var canvas = bubble.AddComponent<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, 1);
        Assert.Equal([140, 200, 150, 170], Draw());
    }

    [Fact]
    public void AFigureShowsPicturesOfSeveralAtlases()
    {
        var figure = _stage.Add<SkeletonGraphic>(new Rect(100, 0, 0, 0));
        figure.Data = new SkeletonData
        {
            Bones = [new Bone { Name = "body" }],
            Slots = [.. new[] { 20, 40 }.Select(width => new Engine.Animation.Slot { Bone = "body", Pictures = [new SlotPicture { Sprite = Picture(width) }] })],
        };
        Assert.Equal([90, 110, 80, 120], Draw());

        Sprite Picture(int width) => new(() => _device.CreateTexture(1, 1, hasMipmaps: false)) { TextureRect = new Rect(0, 0, 1, 1), Size = new Vector2(width) };
    }

    private List<float> Draw()
    {
        Picture.Draw();
        return _device.Edges;
    }
}
