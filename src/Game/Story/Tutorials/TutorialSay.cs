using Engine.Graphs;
using Orvat.Framework;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>Lets somebody speak in one of the bubbles that were made ahead of time.</summary>
public abstract class TutorialSayActionTask : FrameworkActionTask<ITutorial>
{
    [Inject] private TutorialModule _tutorialModule = null!;
    [Inject] private IPreloadedViewsLogic _preloadedViewsLogic = null!;

    /// <summary>Whether the task lasts until the bubble has come, changed or gone.</summary>
    public bool WaitFinish { get; set; } = true;

    /// <summary>The bubble, from its first word to its last.</summary>
    public TaskParameter<TutorialHintViewWrapper> ViewWrapper { get; set; } = new();

    public bool IsFlipDialog { get; set; }

    public bool IsEnableContinueText { get; set; }

    public bool IsWordWrapping { get; set; }

    /// <summary>The id of the bubble.</summary>
    [PreloadedViewId]
    public int PreloadedDialog { get; set; }

    protected void Show(TutorialHintData data)
    {
        if (PreloadedDialog < 1)
            Log.Exception(new ArgumentException("Tutorial Say Dialog is empty!"));
        CopyFlagsTo(data);
        if (_preloadedViewsLogic.LoadView(PreloadedDialog) is not { } view)
        {
            EndAction();
            return;
        }
        view.SetDataProvider(new DataProvider(data));
        view.Show();
        _tutorialModule.OnLetGo(view.Hide);
        ViewWrapper.Set(Blackboard, new TutorialHintViewWrapper(view, data));
        Run(data, data.InvokeShow);
    }

    /// <summary>Without an object there is nobody to tell of the end.</summary>
    protected void Run(TutorialHintData data, Action command)
    {
        var isSeen = ViewWrapper.Get(Blackboard) is { View: IGuiItem { Instance: not null } };
        data.Complete = WaitFinish ? () => EndAction() : null;
        command();
        if (!WaitFinish || !isSeen)
            EndAction();
    }

    protected void CopyFlagsTo(TutorialHintData data) =>
        (data.IsFlipDialog, data.IsEnableContinueText, data.IsWordWrapping) = (IsFlipDialog, IsEnableContinueText, IsWordWrapping);
}

/// <summary>Says something, says something else, or falls silent.</summary>
public class TutorialSayPreloaded : TutorialSayActionTask
{
    [Inject] private ILocalization _localization = null!;

    public enum Command
    {
        Show = 0,
        Update = 1,
        Hide = 2,
    }

    [Flags]
    public enum Changes
    {
        None = 0,
        Portrait = 1,
        Phrase = 2,
        Position = 4,
        Rotation = 8,
        Anchors = 16,
        Flags = 32,
    }

    public Command ToolbarIndex { get; set; }

    /// <summary>What an update changes.</summary>
    public Changes CurrentUpdateMaskId { get; set; }

    public TaskParameter<string> LocalizationKey { get; set; } = new();

    public Sprite? PortaitSprite { get; set; }

    public Vector3 RectPosition { get; set; }

    public Vector3 RectRotation { get; set; }

    public Vector2 RectAnchorsMin { get; set; } = new(0.5f);

    public Vector2 RectAnchorsMax { get; set; } = new(0.5f);

    protected override void OnExecute()
    {
        var data = ToolbarIndex == Command.Show ? new TutorialHintData() : ViewWrapper.Get(Blackboard)?.HintData;
        if (data is null)
        {
            // Nobody has said anything yet.
            EndAction();
            return;
        }
        switch (ToolbarIndex)
        {
            case Command.Show:
                Change(data, ~Changes.None);
                Show(data);
                break;
            case Command.Update:
                Change(data, CurrentUpdateMaskId);
                Run(data, data.InvokeDataUpdate);
                break;
            case Command.Hide:
                Run(data, data.InvokeHide);
                break;
            default:
                throw new NotImplementedException($"{ToolbarIndex}");
        }
    }

    protected virtual string? GetLocaleKeyValue() => LocalizationKey.Get(Blackboard);

    private void Change(TutorialHintData data, Changes changes)
    {
        if (changes.HasFlag(Changes.Portrait))
            data.Portait = PortaitSprite;
        if (changes.HasFlag(Changes.Phrase))
        {
            data.Name = GetLocaleKeyValue() ?? "";
            data.Phrase = data.Name.Length > 0 ? _localization.GetText(data.Name) : "";
        }
        if (changes.HasFlag(Changes.Position))
            data.Position = RectPosition;
        if (changes.HasFlag(Changes.Rotation))
            data.Rotation = RectRotation;
        if (changes.HasFlag(Changes.Anchors))
            (data.AnchorsMin, data.AnchorsMax) = (RectAnchorsMin, RectAnchorsMax);
        if (changes.HasFlag(Changes.Flags))
            CopyFlagsTo(data);
    }
}
