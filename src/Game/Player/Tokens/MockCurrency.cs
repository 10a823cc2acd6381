/*
 * Stands in for ICurrency with a player who owns nothing. The adding, window and default-value
 * methods do nothing, and the taking ones return false whatever the count, so a caller sees a
 * refused payment. The reactive amounts stay null until someone sets them.
 */
using R3;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>Has nothing and gives nothing.</summary>
public sealed class MockCurrency : ICurrency
{
    public ReadOnlyReactiveProperty<int>? GameCurrency { get; set; }

    public ReadOnlyReactiveProperty<int>? QuestCurrency { get; set; }

    public ReadOnlyReactiveProperty<int>? Lives { get; set; }

    public void AddGameCurrency(int count)
    {
    }

    public bool TakeGameCurrency(int count) => false;

    public void AddQuestCurrency(int count)
    {
    }

    public bool TakeQuestCurrency(int count) => false;

    public void AddHealth(int count)
    {
    }

    public bool TakeHealth(int count) => false;

    public void ShowHealthWindow()
    {
    }

    public void ShowQuestCurrencyHelpWindow()
    {
    }

    public void SetDefaultValues()
    {
    }
}
