using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>A text that comes in anew each time it is set.</summary>
public sealed class QuestDescriptionComponent : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localizationModule = null!;

    [Authored] private Text _descriptionText = null!;

    private IInitializableView? _descriptionView;

    /// <param name="key">The text's localization key.</param>
    public void SetDescriptionString(string key)
    {
        var view = GetView();
        view.Hide();
        view.Show();
        _descriptionText.Value = _localizationModule.GetText(key);
    }

    protected override void OnWake()
    {
        base.OnWake();
        GetView();
    }

    private IInitializableView GetView()
    {
        if (_descriptionView is null)
        {
            _descriptionView = SceneObject.RequireComponent<IInitializableView>();
            _descriptionView.Init(ViewState.Invisible);
        }
        return _descriptionView;
    }
}
