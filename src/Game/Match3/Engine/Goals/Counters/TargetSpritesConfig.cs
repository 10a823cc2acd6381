namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The icons of goals outside a level.</summary>
public sealed class TargetSpritesConfig : DataAsset
{
    public TargetSpriteData[] Items { get; set; } = [];

    public Sprite? GetSpriteByLevelParameter(string goalName, List<LevelParameter> parameters, PresetColorChipData preset)
    {
        if (parameters.Count > 0)
            foreach (var item in Items)
                if (parameters.TrueForAll(parameter => item.IsContainParameter(goalName, parameter, preset)))
                    return item.Sprite;
        Log.Info($"#TargetIcons#not found content for parameters {string.Concat(parameters.Select(parameter => $"\n{parameter}"))}");
        return null;
    }
}
