using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A booster chosen before the level, which places bonuses on the field.</summary>
public sealed class AmuletConfig : BoosterConfigWithToken
{
    [Authored] private int _unlimTokenId = 0;
    [Authored] private BombInfo[] _bombInfos = [];

    public int UnlimTokenId => _unlimTokenId;

    /// <summary>One bonus for each entry, drawn anew at each call.</summary>
    public List<IAssetReference<SceneObject>> BombsReferences =>
        _bombInfos.Select(info => info.GetWeightedRandomBombVariant()).OfType<IAssetReference<SceneObject>>().ToList();

    /// <summary>One bonus, out of several.</summary>
    public struct BombInfo()
    {
        [Authored] public List<BombVariant> BombVariants = [];

        public readonly IAssetReference<SceneObject>? GetWeightedRandomBombVariant()
        {
            if (BombVariants.Count > 0)
                return BombVariants.GetRandom().BombReference;
            Log.Exception(new InvalidOperationException(
                "#BombInfo#Unable to GetWeightedRandomBombVariant because BombVariants list is null or empty"));
            return null;
        }
    }

    /// <summary>A bonus that may be placed.</summary>
    public struct BombVariant()
    {
        [Authored] public AssetReference<SceneObject> BombReference = null!;
    }
}
