using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Quests.Impl;

public static class ChapterProgressBarExtensions
{
    /// <summary>The last mark lies on the end of the bar, not beyond it.</summary>
    private const float LastMark = 0.95f;

    /// <summary>The bar begins at so many granted wishes. Where it has marks, it gets one for each wish of the chapter.</summary>
    public static void ShowWishes(this IProgressBar bar, int granted, int all)
    {
        all = Math.Max(1, all);
        if (bar is IProgressBarWithMarks marked)
            marked.MarksValues = [.. Enumerable.Range(1, all).Select(wish => wish * LastMark / all)];
        bar.ResetProgress(granted / (float)all);
    }
}
