using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Turns the word that the player may play into a lasting answer.</summary>
public sealed class CheckUserCanPlayM3 : FrameworkObject<IMatch3Module>
{
    private readonly ReactiveProperty<bool> _isAllow = new(false);
    private IMatch3Module _match3Module = null!;

    public ReadOnlyReactiveProperty<bool> IsAllow => _isAllow;

    public void InitCondition() => Inject();

    [Inject]
    public void Constructor(IMatch3Module match3Module)
    {
        _match3Module = match3Module;
        _match3Module.OnUserCanPlay += OnUserCanPlay;
    }

    private void OnUserCanPlay()
    {
        _match3Module.OnUserCanPlay -= OnUserCanPlay;
        _isAllow.Value = true;
    }
}
