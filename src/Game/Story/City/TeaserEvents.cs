using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework.Analytics;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>Somebody reads what lies behind the mist.</summary>
[Event("dlg_teaser", Firebase = "type!")]
public sealed record DlgTeaser(string Type) : EventData;

/// <summary>Somebody wants to go on, and the next chapter has its day.</summary>
[Event("dlg_teaser_chapter", Firebase = "type! from!")]
public sealed record DlgTeaserChapter(string Type, string From) : EventData;

public static class TeaserEvents
{
    public static void BindTeaserEvents(this Container container)
    {
        container.BindEvent<OnDlgTeaserSignal>(signal => new DlgTeaser(signal.Type));
        container.BindEvent<OnDlgTeaserChapterSignal>(signal => new DlgTeaserChapter(signal.Type, signal.From));
    }
}
