using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets testers end a level as they like, and put any piece on any cell: choose one, then tap where it belongs.</summary>
public sealed class Match3SceneSubmoduleCheatsPart(
    IMatch3Module match3Module, IMatch3SessionInfoModule sessionInfoModule, IContentConfig contentConfig, Match3Field field,
    LevelPanels panels, Match3ResourcesProvider resources, IMegaPinwheel megaPinwheel, IAssets assets, M3BackgroundsForCheatProvider backgrounds,
    Lazy<ChipNameDataProvider> chipNames)
    : BaseCheatsPartGeneric<Match3SceneSubmodule>
{
    private const string Category = "Match3";
    private const string NextPiece = $"{Category}/Next Piece";
    private const int ADD_MOVES_COUNT = 5;
    private const string ScreenshotsFolder = "M3UskoScreenshots";

    private readonly List<IItemParameter> _wishes = [];
    private Func<Slot, bool>? _place;
    private bool _isHudShowed = true;

    public event Action<Sprite>? OnBackgroundChanged;
    public event Action<bool>? OnHudActivityChanged;
    public event Action<bool>? OnHudShowingChanged;

    /// <summary>Each slot shows what keeps chips out of it.</summary>
    public ReactiveProperty<bool> IsDebugViewEnabled { get; } = new(false);

    public bool IsHudEnabled { get; private set; } = true;

    private SessionInfo? Session => match3Module.IsPlaying && sessionInfoModule.CurrentSessionInfo is { rule: not null } session ? session : null;

    private IEnumerable<BaseSlotContent> Templates => contentConfig.ContentItems.Select(entry => entry.item.Load()?.GetComponent<BaseSlotContent>()).OfType<BaseSlotContent>();

    public override void Initialize()
    {
        base.Initialize();
        Module.OnSlotTap += Place;
        match3Module.OnSessionEnd += Forget;
    }

    public override void Dispose()
    {
        Module.OnSlotTap -= Place;
        match3Module.OnSessionEnd -= Forget;
        base.Dispose();
    }

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        InLevel("WinLevel", _ => Module.InvokeCheatsCompleteScenario().Forget()),
        InLevel("FailLevel", _ => Module.FailLevel(isFailByNoMoreMoves: true)),
        InLevel("RestartLevel", _ => match3Module.StartExternalLevelByCheat(match3Module.CurrentLevelAsset!)),
        InLevel("Level Time Up", session => session.AddMoves(ADD_MOVES_COUNT)),
        InLevel("Level Time Down", BurnMoves),
        InLevel("Start Final Blast", CompleteTargets),
        InLevel("Add Gravity Locker", session => session.rule!.AddFallingLocker(Templates.First())),
        Button(Category, "Screenshot", () => TakeScreenshot().Forget()),
        Toggle($"{Category}/Debug", "Is Debug View", IsDebugViewEnabled),
        Toggle(Category, "Enable Hud Dragging", Module.IsHudDragAndDropAllowed),
        Toggle(Category, "Show Hud", () => _isHudShowed, ShowHud),
        Toggle(Category, "Enable Hud", () => IsHudEnabled, EnableHud),
        Toggle(Category, "Enable Level Complete", () => Module.IsLevelCompleteEnabled, isOn => Module.IsLevelCompleteEnabled = isOn),
        Field<int>(NextPiece, "Layers (0 as in a level)", layers => Wish(new NumParameter(LevelItemAttributes.LAYER, layers), isWanted: layers > 0)),
        Field<string>(NextPiece, "Colour (none as in a level)", name => Wish(
            new ColorParameter(LevelItemAttributes.COLOR, Enum.TryParse<ItemColor>(name, ignoreCase: true, out var color) ? color : ItemColor.Unknown), isWanted: name != "")),
        Toggle(Category, "Enable Mega Pinwheel", () => megaPinwheel.IsMegaPinwheelEnabled, megaPinwheel.SwitchMegaPinWheel),
    ];

    [CheatsGroup($"{Category}/Bonuses", Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Digit6, Key.Digit7, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetBonuses() => Session is null
        ? []
        : Templates.Where(template => template is IBomb).Select(bonus => Piece("bonus", bonus.SceneObject.Name, slot => HasFreeColorChip(slot) && Add(bonus, slot)));

    [CheatsGroup($"{Category}/Chips", Key.Q, Key.W, Key.E, Key.R, Key.D, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetChips() =>
        (Session?.ColorChanger?.AllResultColors ?? [.. ItemColorUtils.BaseColors]).Select(color => Piece("color chip", $"{color}", slot => HasFreeColorChip(slot) && Repaint(slot, color)));

    /// <summary>What falls, and what stays in its place.</summary>
    [CheatsGroup($"{Category}/Content", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetContent() => Session is null
        ? []
        : Templates.Where(template => template is not (IBomb or ColorChip or BaseLayeredChip)).Select(content => Piece(
            "content", content.SceneObject.Name, slot => Add(content, slot), chipNames.Value.Ids.Contains(content.SceneObject.Name) ? "Chips" : "Blockers"));

    [CheatsGroup($"{Category}/Set Background", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> GetBackgrounds() => backgrounds.GetAllSprites(assets)
        .Select(background => Button("", background.Name, () => OnBackgroundChanged?.Invoke(background.Sprite)));

    private static bool HasFreeColorChip(Slot slot)
    {
        if (slot is { Chip: ColorChip, Block: null })
            return true;
        Log.Error("#Match3SceneSubmoduleCheatsPart# Can't replace! Selected Chip is not ColorChip or slot is blocked");
        return false;
    }

    private static void BurnMoves(SessionInfo session)
    {
        for (var i = 0; i < ADD_MOVES_COUNT; i++)
            session.BurnMove();
        session.rule!.SetMode(PlayingMode.ResourceChecking);
    }

    private static void CompleteTargets(SessionInfo session)
    {
        session.CompleteAllTargets();
        session.rule!.SetMode(PlayingMode.TargetChecking);
    }

    private void ShowHud(bool isShown)
    {
        _isHudShowed = isShown;
        (isShown ? panels.ShowBoosterPanel() : panels.HideBoosterPanel(needRemoveAfterHiding: false)).Forget();
        (isShown ? panels.ShowHudPanel() : panels.HideHudPanel(needRemoveAfterHiding: false)).Forget();
        OnHudShowingChanged?.Invoke(isShown);
    }

    private void EnableHud(bool isEnabled)
    {
        IsHudEnabled = isEnabled;
        OnHudActivityChanged?.Invoke(isEnabled);
    }

    private async ValueTask TakeScreenshot()
    {
        if (string.IsNullOrEmpty(Module.CurrentSelectedDesignName))
        {
            Log.Exception(new InvalidOperationException(
                "#Match3SceneSubmoduleCheatsPart#Unable to MakeScreenshot because CurrentLevelAssetName == null"));
            return;
        }
        ModuleCheats.HideCheatsPanel();
        var pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
        var folder = Directory.CreateDirectory(Path.Combine(pictures, ScreenshotsFolder)).FullName;
        var file = Path.Combine(folder, Path.ChangeExtension(Module.CurrentSelectedDesignName, ".png"));
        // The panel must be out of the picture.
        await Wait.Frames(2);
        ScreenPicture.Save(file);
        Log.Info($"#Match3SceneSubmoduleCheatsPart#Screenshot: {file}");
    }

    private CheatItem InLevel(string name, Action<SessionInfo> change) => Button(Category, name, () =>
    {
        if (Session is not { } session)
            return;
        ModuleCheats.HideCheatsPanel();
        change(session);
    });

    private CheatItem Piece(string kind, string name, Func<Slot, bool> place, string path = "") => Button(path, name, () =>
    {
        ModuleCheats.HideCheatsPanel();
        if (Session is null)
        {
            Log.Error($"#Match3SceneSubmoduleCheatsPart# Can't add {kind}! LevelSession is not started");
            return;
        }
        _place = place;
    });

    /// <summary>The chosen piece waits for a cell that can take it.</summary>
    private void Place(Slot slot)
    {
        if (Session is { rule: { } rule } && _place?.Invoke(slot) == true)
        {
            _place = null;
            rule.InterruptInputHandle();
        }
    }

    private void Forget() => _place = null;

    /// <summary>What can't be without neighbours, such as a magnet, is told in the log and goes again.</summary>
    private bool Add(BaseSlotContent content, Slot slot)
    {
        var parameters = ApplyWishes(FindParameters(content.SceneObject.Name));
        var added = GetPlaces(content, slot).ConvertAll(place => field.Add(content, place, ItemColor.Unknown, parameters: parameters));
        added.ForEach(piece => (piece as IPostFieldInitialization)?.PostFieldInitialize());
        if (added[0] is BaseBlock { CanItContainChip: false, ParentSlot: not null })
            foreach (var covered in ((added[0] as IMultiSlotMechanic)?.OccupiedSlots ?? []).Append(slot))
                covered.Chip?.Kill();
        return true;
    }

    private void Wish(IItemParameter parameter, bool isWanted)
    {
        _wishes.RemoveAll(wish => wish.Name == parameter.Name);
        if (isWanted)
            _wishes.Add(parameter);
    }

    /// <summary>A piece has only what a level can say of it.</summary>
    private List<LevelParameter>? ApplyWishes(List<LevelParameter>? parameters)
    {
        var wishes = _wishes.CreateLevelParameters();
        return parameters?.ConvertAll(parameter => wishes.Find(wish => wish.name == parameter.name) ?? parameter);
    }

    /// <summary>A line needs at least two slots.</summary>
    private static List<Slot> GetPlaces(BaseSlotContent content, Slot slot) =>
        content is UskoCompositeLineBlocker line && slot[line.TailDirection].OrNone() is { } next ? [slot, next] : [slot];

    /// <summary>As in the first level that has the piece. Without its settings it may have neither layers nor size.</summary>
    private List<LevelParameter>? FindParameters(string name)
    {
        foreach (var level in resources.GetAllLevelTextSources().Where(level => level.Text.Contains($"\"{name}\"")))
            if (LevelFile.TryRead(level.Text, level.Name, out var design, tellsFlaws: false)
                && design.slots.SelectMany(slot => slot.content).FirstOrDefault(content => content.name == name) is { } data)
                return data.parameters;
        return null;
    }

    private bool Repaint(Slot slot, ItemColor color)
    {
        var template = Templates.First(template => template is ColorChip);
        field.Add(template, slot, Session!.ColorChanger!.GetInstantColor(color));
        Session.rule!.SetMode(PlayingMode.Matching);
        return true;
    }
}
