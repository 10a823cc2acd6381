using R3;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>A purse with coins, with what wishes cost, and with lives.</summary>
public interface ICurrency
{
    ReadOnlyReactiveProperty<int>? GameCurrency { get; }

    ReadOnlyReactiveProperty<int>? QuestCurrency { get; }

    ReadOnlyReactiveProperty<int>? Lives { get; }

    void AddGameCurrency(int count);

    bool TakeGameCurrency(int count);

    void AddQuestCurrency(int count);

    bool TakeQuestCurrency(int count);

    void AddHealth(int count);

    bool TakeHealth(int count);

    void ShowHealthWindow();

    void ShowQuestCurrencyHelpWindow();

    void SetDefaultValues();
}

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
