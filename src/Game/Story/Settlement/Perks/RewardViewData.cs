using System.Globalization;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Perks;

/// <summary>How one reward is shown.</summary>
/// <param name="template">None for the look that the window gives to all.</param>
/// <param name="isMainView">Is shown by itself, apart from the coins and boosters of the package.</param>
/// <param name="format">Writes the value; in plain digits if there is none.</param>
public sealed class RewardViewData(int value = 0, Sprite? icon = null, SceneObject? template = null, bool isMainView = false, Func<int, string>? format = null)
{
    private readonly Func<int, string> _format = format ?? (amount => amount.ToString(CultureInfo.InvariantCulture));

    /// <summary>Looks like the token, and writes its value as the token does.</summary>
    public RewardViewData(int value, IToken token, SceneObject? template, bool isMainView)
        : this(value, token.Icon, template ?? token.ViewTemplate, isMainView, token.ValueToString)
    {
    }

    public int Value { get; set; } = value;

    public Sprite? Icon => icon;

    public SceneObject? Template => template;

    public bool IsMainView => isMainView;

    public string GetStringValue => _format(Value);
}
