using R3;

namespace Orvat.DeveVudodad.Tokens;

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
