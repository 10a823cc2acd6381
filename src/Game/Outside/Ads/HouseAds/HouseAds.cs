using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Ads;

/// <summary>
/// Stands in for an ad network where the platform has none: the island's own notice board. It earns nothing, and nobody hears of it. All notices have their turn
/// before one comes again.
/// </summary>
public sealed class HouseAds(
    HouseAdsResourcesProvider resources, CharactersResourcesProvider characters, ILevelsChart levelsChart, IGui gui, IAssets assets, IDailyTime time,
    IPersistentDataPathManager paths) : IAdNetwork
{
    private const string NoFill = "NoFill";

    /// <summary>Who reads a notice while another player signs in has read it in their own game.</summary>
    private readonly string _bookPath = Path.Combine(paths.PersistentDataPath, "house-ads.json");
    private HouseAdBook? _book;
    private IGuiItem? _page;
    private bool _isLoaded;

    public event Action<string>? Loaded;

    public event Action<string, AdError>? LoadFailed;

    public event Action<AdRevenueData>? Displayed;

    public event Action<string, AdError>? DisplayFailed;

    public event Action<string>? Clicked { add { } remove { } }

    public event Action<string, string, int>? Rewarded;

    public event Action<string>? Hidden;

    public event Action<AdRevenueData>? RevenuePaid { add { } remove { } }

    public bool NeedsNetwork => false;

    public int PagesLeftToday => resources.PagesADay - (Book.Day == Today ? Book.Pages : 0);

    private DateTime Today => time.GetDateTime().Date;

    private HouseAdBook Book => _book ??= File.Exists(_bookPath) && RecordJson.TryRead<HouseAdBook>(File.ReadAllText(_bookPath), out var book) ? book : new HouseAdBook();

    public Task<bool> StartAsync(IApplovinRemoteConfig config, CancellationToken cancellation = default) => Task.FromResult(true);

    public void Load(string adUnitId)
    {
        _isLoaded = PagesLeftToday > 0;
        if (_isLoaded)
            Loaded?.Invoke(adUnitId);
        else
            LoadFailed?.Invoke(adUnitId, new AdError(NoFill, "All notices of today were read"));
    }

    public bool IsReady(string adUnitId) => _isLoaded && _page is null;

    public void Show(string adUnitId)
    {
        var notice = TakeNotice();
        if (!TryOpen(notice, isEarned => Close(adUnitId, isEarned)))
        {
            DisplayFailed?.Invoke(adUnitId, new AdError("Unspecified", "The page is missing"));
            return;
        }
        _isLoaded = false;
        Displayed?.Invoke(new AdRevenueData(adUnitId, "House", notice.Id, "REWARDED", Revenue: 0, Placement: ""));
    }

    public void SetUserId(string userId)
    {
    }

    /// <summary>One after the other. Neither of them counts.</summary>
    public void ShowCreativeDebugger()
    {
        if (_page is null)
            TryOpen(TakeNotice(), _ => RemovePage());
    }

    public void ShowMediationDebugger() => Log.Info($"#{nameof(HouseAds)}# {PagesLeftToday} pages left today, {Book.Read.Count} of {resources.Notices.Count} notices read");

    /// <summary>For testers.</summary>
    public void ForgetToday() => Book.Day = null;

    private bool TryOpen(HouseAdNotice notice, Action<bool> onClosed)
    {
        if (assets.GetAsset(resources.Page) is not { } template)
            return false;
        var author = characters.GetCharacterDataById(notice.By);
        _page = gui.CreateView(template, (int)LayersId.CrossScene, dataProvider: new DataProvider(new HouseAdContent(
            notice.Words, notice.Tip, author.CharacterName, author.GetEmotionTemplateById(notice.Mood), notice.Place, notice.Thing, onClosed)));
        _page.Show();
        return true;
    }

    /// <summary>Only what was read to the end is one of today's pages.</summary>
    private void Close(string adUnitId, bool isEarned)
    {
        RemovePage();
        if (isEarned)
        {
            (Book.Pages, Book.Day) = (Book.Day == Today ? Book.Pages + 1 : 1, Today);
            WriteBook();
            Rewarded?.Invoke(adUnitId, "gift", 1);
        }
        Hidden?.Invoke(adUnitId);
    }

    private void RemovePage()
    {
        gui.RemoveView(_page);
        _page = null;
    }

    private HouseAdNotice TakeNotice()
    {
        var known = resources.Notices.Where(notice => notice.FromLevel <= levelsChart.MainGameStage.CurrentValue).ToList();
        if (known.TrueForAll(notice => Book.Read.Contains(notice.Id)))
            Book.Read.Clear();
        known.RemoveAll(notice => Book.Read.Contains(notice.Id));
        var notice = known[Randomness.Looks.Next(known.Count)];
        Book.Read.Add(notice.Id);
        WriteBook();
        return notice;
    }

    /// <summary>Who can't write it reads some notices twice.</summary>
    private void WriteBook()
    {
        try
        {
            SafeFile.WriteAllText(_bookPath, RecordJson.Write(Book));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"#{nameof(HouseAds)}# What was read can't be written down: {exception.Message}");
        }
    }

    private sealed class HouseAdBook
    {
        /// <summary>On which the last notice was read, in UTC.</summary>
        public DateTime? Day { get; set; }

        /// <summary>Read on that day.</summary>
        public int Pages { get; set; }

        /// <summary>Ids of notices. They come again when there are no others.</summary>
        public HashSet<string> Read { get; set; } = [];
    }
}
