using R3;

namespace Orvat.Framework.Localization;

/// <summary>Shows the keys in place of their texts, for scenes that are tried out by themselves.</summary>
public sealed class MockLocalization : ILocalization
{
    private readonly ReactiveProperty<string> _currentLanguage = new("mock");
    private readonly ReactiveProperty<int> _currentLanguageId = new(-1);

    public ReadOnlyReactiveProperty<string> CurrentLanguage => _currentLanguage;

    public ReadOnlyReactiveProperty<int> CurrentLanguageId => _currentLanguageId;

    public bool IsKeyExist(string key) => true;

    public ReadOnlyReactiveProperty<string> GetLocalizedReactiveProperty(string key) => new ReactiveProperty<string>(key);
}
