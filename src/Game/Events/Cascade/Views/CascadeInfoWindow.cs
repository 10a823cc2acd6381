using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>Says what the event asks for, how far the player is, and what the last step pays.</summary>
public sealed class CascadeInfoWindow : FrameworkBehaviour<ICascade>
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ITokens _tokens = null!;

    [Authored] private ThemedWindow _frame = null!;
    [Authored] private Text _title = null!;
    [Authored] private Image _picture = null!;
    [Authored] private Text _about = null!;

    /// <summary>How far it is to the next step.</summary>
    [Authored] private Text _description = null!;
    [Authored] private string _defaultDescriptionLocalKey = "";
    [Authored] private string _allCollectedDescriptionLocalKey = "";
    [Authored] private CascadeProgressBarController _progressBar = null!;
    [Authored] private Image _finalRewardIcon = null!;
    [Authored] private Text _finalRewardText = null!;

    /// <summary>What nobody can earn any more once the event is over.</summary>
    [Authored] private List<SceneObject> _promises = [];
    [Authored] private SceneObject _over = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _cascade.OnLaunchFinished += ShowOver;
        if (!_cascade.GetState().IsActive)
            ShowOver();
        _frame.Dress(_cascade.Theme);
        _title.Value = _localization.GetText(_cascade.NameLocalKey);
        _about.Value = _localization.GetText(_cascade.DescriptionLocalKey);
        _picture.Sprite = _cascade.CollectedIconSprite;
        var state = _cascade.GetState();
        _progressBar.Init(state.Collected);
        _description.Value = state.GetMissingPoints(state.Collected) is > 0 and var missing
            ? _localization.Format(_defaultDescriptionLocalKey, missing) : _localization.GetText(_allCollectedDescriptionLocalKey);
        if (state.FinalReward is not { } reward || _tokens.GetTokenById(reward.TokenId) is not { } token)
            return;
        _finalRewardIcon.Sprite = token.Icon;
        _finalRewardText.Value = _localization.FormatAmount(token, reward.Amount);
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            _cascade.OnLaunchFinished -= ShowOver;
    }

    private void ShowOver()
    {
        _promises.ForEach(promise => promise.SetActive(false));
        _over.SetActive(true);
    }
}
