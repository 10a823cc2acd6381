using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A booster and the window that explains it.</summary>
public class BaseBoosterConfig : DataAsset
{
    [Authored] private bool _createHintWindow = true;
    [Authored] private bool _overrideDefaultWindow = false;
    [Authored] private SceneObject? _hintWindowOverride = null;
    [Authored] private string _lockHintText = "";
    [Authored] private string _unlockHintText = "";
    [Authored] private string _freeHintText = "";
    [Authored] private IBoosterUnlockRequirementData[] _boosterUnlockRequirements = [];

    public bool CreateHintWindow => _createHintWindow;

    public string LockHintText => _lockHintText;

    public string UnlockHintText => _unlockHintText;

    public string FreeHintText => _freeHintText;

    public IBoosterUnlockRequirementData[] BoosterUnlockRequirements => _boosterUnlockRequirements;

    public bool OverrideHintWindow => _overrideDefaultWindow;

    public SceneObject? HintWindowOverrideTemplate => _hintWindowOverride;
}

/// <summary>A booster that the player owns as a token.</summary>
public class BoosterConfigWithToken : BaseBoosterConfig
{
    [Authored] private TokenId _tokenId = default;

    public int TokenId => (int)_tokenId;
}

/// <summary>A booster chosen before the level, which places bonuses on the field.</summary>
public sealed class AmuletConfig : BoosterConfigWithToken
{
    [Authored] private TokenId _unlimTokenId = default;
    [Authored] private BombInfo[] _bombInfos = [];

    public int UnlimTokenId => (int)_unlimTokenId;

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
