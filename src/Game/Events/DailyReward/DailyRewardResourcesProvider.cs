using Newtonsoft.Json;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.DailyReward.Impl;

public sealed class DailyRewardResourcesProvider : DataAsset
{
    private const string DEFAULT_CONFIG = "default";

    /// <summary>By the variant that a player belongs to.</summary>
    [Authored] private Dictionary<string, TextAssetReference> _dailyRewardConfigs = [];
    [Authored] private AssetReference<SceneObject> _windowReference = new();

    public IEnumerable<string> Variants => _dailyRewardConfigs.Keys;

    public IAssetReference<SceneObject> WindowReference => _windowReference;

    /// <summary>Without a document that can be read nobody is given anything.</summary>
    public DailyRewardConfig GetConfig(IAssets assets, string variant) =>
        Load(assets, variant) ?? (variant == DEFAULT_CONFIG ? null : Load(assets, DEFAULT_CONFIG)) ?? new DailyRewardConfig { EnableLevel = int.MaxValue };

    private DailyRewardConfig? Load(IAssets assets, string variant)
    {
        try
        {
            if (_dailyRewardConfigs.GetValueOrDefault(variant) is { } reference && assets.GetAsset(reference) is { } document)
                return RecordJson.Read<DailyRewardConfig>(document.Text);
            Log.Exception(new KeyNotFoundException($"#DailyRewardModule# Can't get balance config: {variant}"));
        }
        catch (JsonException exception)
        {
            Log.Exception(new InvalidDataException($"#DailyRewardModule# Unable to parse balance config: {exception.Message}", exception));
        }
        return null;
    }
}
