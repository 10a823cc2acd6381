using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvat.Framework.Assets;

/// <summary>Keeps the names that a pattern matches anywhere, or all others.</summary>
public sealed class SimpleRule : IAssetBundleRule
{
    [Authored] private string _filter = "";
    [Authored] private bool _invert = false;

    private Regex? _regex;

    public IEnumerable<string> Apply(IEnumerable<string> bundleNames, bool isLoading) => [.. bundleNames.Where(CheckBundleName)];

    public bool CheckBundleName(string bundleName) => (_regex ??= new Regex(_filter, RegexOptions.CultureInvariant)).IsMatch(bundleName) != _invert;
}

/// <summary>Keeps what all of its rules keep.</summary>
public sealed class RuleCollection : IAssetBundleRule
{
    [Authored] private List<IAssetBundleRule> _rules = [];

    public IEnumerable<string> Apply(IEnumerable<string> bundleNames, bool isLoading) =>
        _rules.Aggregate(bundleNames, (names, rule) => rule.Apply(names, isLoading));

    public bool CheckBundleName(string bundleName) => _rules.TrueForAll(rule => rule.CheckBundleName(bundleName));
}

/// <summary>Decides by the two digits behind a prefix, such as a chapter's number. Names without them all stay.</summary>
public abstract class DynamicRule : IAssetBundleRule
{
    [Authored] private string _prefix = "";

    private Regex? _regex;

    protected string Filter => $@"{_prefix}\d\d";

    public IEnumerable<string> Apply(IEnumerable<string> bundleNames, bool isLoading) => [.. bundleNames.Where(CheckBundleName)];

    public bool CheckBundleName(string bundleName) =>
        (_regex ??= new Regex(Filter, RegexOptions.CultureInvariant | RegexOptions.ECMAScript)).Match(bundleName) is not { Success: true, Value: var found }
        || Check(int.Parse(found[^2..], CultureInfo.InvariantCulture));

    protected abstract bool Check(int number);
}
