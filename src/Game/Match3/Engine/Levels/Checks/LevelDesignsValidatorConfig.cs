namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The rules that levels must keep.</summary>
public sealed class LevelDesignsValidatorConfig : DataAsset
{
    [Authored] private BaseLevelDesignValidator?[] _validators = [];

    public BaseLevelDesignValidator?[] Validators => _validators;
}
