using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A booster chosen before the level, which places bonuses on the field.</summary>
public sealed class AmuletConfig : BoosterConfigWithToken
{
    [Authored] private int _unlimTokenId = 0;
    [Authored] private BombInfo[] _bombInfos = [];

    public int UnlimTokenId => _unlimTokenId;

    public List<IAssetReference<SceneObject>> BombsReferences => throw new NotImplementedException();

    /// <summary>One bonus, out of several.</summary>
    public struct BombInfo()
    {
        [Authored] public List<BombVariant> BombVariants = [];

        public readonly IAssetReference<SceneObject>? GetWeightedRandomBombVariant() => throw new NotImplementedException();
    }

    /// <summary>A bonus that may be placed.</summary>
    public struct BombVariant()
    {
        [Authored] public AssetReference<SceneObject> BombReference = null!;
    }
}
