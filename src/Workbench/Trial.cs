using Desktop;
using Engine;
using Orvat.HollinOfUsko.Configs.Impl;
using Workbench.Levels;

namespace Workbench;

/// <summary>The game from any scene or level. Unless only a recording, packs or a notch are asked for, the player's own game stays as it is.</summary>
internal sealed class Trial : GameProgram
{
    private const string LevelScene = "match3";

    private readonly WorkbenchOptions _options;

    public Trial(WorkbenchOptions options)
        : base(options.Launch)
    {
        _options = options;
        if (IsTrial)
            Folders.Root = Path.Combine(Folders.Root, "trials");
        RemoteConfigProvider.IsTrial = IsTrial;
    }

    protected override IEnumerable<ContentIndex?> Content => BuiltContent.FindAll();

    protected override bool IsTrial => (_options.Scene ?? _options.Level) is not null || _options.Journey is not null;

    protected override string? ChooseFirstScene()
    {
        LevelStarter.FirstLevel = _options.Level;
        LevelStarter.IsForAuthors = true;
        if (_options.Record is not null)
        {
            // As tests run it.
            GameTime.ConstantFrame = 1 / 60f;
            LevelStarter.IsEndless = false;
        }
        if (_options.Packs is { } packs)
            PackServer.Begin(packs);
        if (_options.Level is not null)
            Scenes.ReadAhead("match3/field");
        return _options.Scene ?? (_options.Level is null ? null : LevelScene);
    }

    protected override void OnLoadingFirstScene()
    {
        if (_options.Record is { } test)
            new TrackRecorder(test).Begin().Forget();
        if (_options.Notch is { } pixels)
            Notch.Cut(pixels);
        if (_options.Journey is { } levels)
            Journey.Begin(levels).Forget();
    }
}
