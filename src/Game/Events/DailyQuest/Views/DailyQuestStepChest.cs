using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>Has a setting for the stone of each task, and opens when all are there. A tap says what is in it.</summary>
public sealed class DailyQuestStepChest : Component
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private IDailyQuestsModel _model = null!;

    [Authored] private ChestSkeletalView _skeletalView = null!;
    [Authored] private TokensChestType _chestType = TokensChestType.BpChest1;
    [Authored] private List<Image> _progressItems = [];
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private SceneObject _rewardsHint = null!;
    [Authored] private SceneObject _textHint = null!;
    [Authored] private string _chestCloseHintKey = "";
    [Authored] private string _chestOpenHintKey = "";
    [Authored] private ITweenSequenceData? _landTween = null;

    /// <summary>On the ground below its figure.</summary>
    [Authored] private Transform _shadow = null!;
    [Authored] private ITweenSequenceData _shadowShowTween = null!;
    [Authored] private ITweenSequenceData _shadowHideTween = null!;

    private int _progress;

    public TokensChestType ChestType => _chestType;

    public void Initialize(IReadOnlyList<TokenAmountById> rewards, int stepIndex, int tasksCount, int progress, bool isCollected)
    {
        _skeletalView.SetSkin(_chestType);
        _bubbleHint.OverrideBubbleHintTemplate(_rewardsHint, new DataProvider(rewards), isShowSingleReward: true);
        _bubbleHint.HintText = _localization.GetText(_chestCloseHintKey);
        _progress = progress;
        for (var i = 0; i < _progressItems.Count; i++)
        {
            // As many settings as there are tasks, or the chest would never be full.
            _progressItems[i].SceneObject.Parent!.SetActive(i < tasksCount);
            _progressItems[i].Sprite = _model.GetStepTokenSprite(stepIndex);
            _progressItems[i].SceneObject.SetActive(i < progress);
        }
        if (isCollected)
            ShowEmptied();
    }

    public void ShowEmptied()
    {
        _skeletalView.ShowEmptied();
        _bubbleHint.OverrideBubbleHintTemplate(_textHint, null);
        _bubbleHint.HintText = _localization.GetText(_chestOpenHintKey);
    }

    /// <summary>Its figure opens elsewhere, and is gone from here meanwhile. Answers from where.</summary>
    public Transform Leave()
    {
        _skeletalView.SceneObject.SetActive(false);
        return _skeletalView.Transform;
    }

    public void Return()
    {
        _skeletalView.SceneObject.SetActive(true);
        _landTween?.CreateTweenSequence(_skeletalView.Transform).Play(0);
    }

    /// <summary>The chest comes back to its place.</summary>
    public ValueTask ShowShadowAsync(CancellationToken cancellation) => _shadowShowTween.PlayAsync(_shadow, cancellation);

    /// <summary>It rises.</summary>
    public ValueTask HideShadowAsync(CancellationToken cancellation) => _shadowHideTween.PlayAsync(_shadow, cancellation);

    /// <summary>Each stone has a setting of its own, however quickly they come.</summary>
    public async Task FlyItem(Transform stone, Vector3 from, ITweenSequenceData flight, CancellationToken cancellation)
    {
        var item = _progressItems[_progress++];
        await flight.FlyAsync(stone, from, item.SceneObject.Parent!.Transform.Position, cancellation);
        // The window may have closed meanwhile.
        if (!item.Exists())
            return;
        item.SceneObject.SetActive(true);
        _landTween?.CreateTweenSequence(item.SceneObject.Parent!.Transform).Play(0);
    }
}
