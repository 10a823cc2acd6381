using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.UserReview.Impl;

/// <summary>Does the player like the game?</summary>
public sealed class RateUsWindow : FrameworkBehaviour<IUserReviewModule>
{
    [Inject] private IUserReviewModule _module = null!;

    [Authored] private Button _likeButton = null!;
    [Authored] private Button _dislikeButton = null!;

    protected override void OnStart()
    {
        _likeButton.Clicked += () =>
        {
            _module.SetUserReviewCompleted(true);
            _module.ShowUserReviewNativeWindow();
            GetComponent<IView>()?.Hide();
        };
        _dislikeButton.Clicked += () =>
        {
            GetComponent<IView>()?.Hide();
            if (_module.UserSupportEmail.Length > 0)
                _module.ShowUserOpinionReportWindow();
        };
    }
}

/// <summary>Who doesn't may say why, in a letter of their own mail program.</summary>
public sealed class ShareOpinionWindow : FrameworkBehaviour<IUserReviewModule>
{
    [Inject] private IUserReviewModule _module = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Button _likeButton = null!;
    [Authored] private Button _dislikeButton = null!;
    [Authored, LocalizationKey] private string _subjectKey = "";
    [Authored, LocalizationKey] private string _bodyKey = "";

    protected override void OnStart()
    {
        _likeButton.Clicked += () =>
        {
            _module.SetUserReviewCompleted(true);
            Device.OpenAddress($"mailto:{_module.UserSupportEmail}?subject={Escape(_subjectKey)}&body={Escape(_bodyKey)}");
            GetComponent<IView>()?.Hide();
        };
        _dislikeButton.Clicked += () => GetComponent<IView>()?.Hide();
    }

    private string Escape(string key) => Uri.EscapeDataString(_localization.GetText(key));
}
