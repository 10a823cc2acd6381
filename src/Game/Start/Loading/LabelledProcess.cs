using Orvat.Framework;
using Orvat.Framework.Loader;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>A step of the start with words for the player, in the language that was set when it began.</summary>
public abstract class LabelledProcess : LoaderProcess
{
    [Authored, LocalizationKey] private string _labelKey = "";

    private string _label = "";

    public sealed override string Label => _label;

    [Inject]
    public void Init(ILocalization localization) => _label = localization.GetText(_labelKey);
}
