using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Turns the word that the player may play into a lasting answer.</summary>
public sealed class CheckUserCanPlayM3 : FrameworkObject<IMatch3Module>
{
    public ReadOnlyReactiveProperty<bool> IsAllow => throw new NotImplementedException();

    public void InitCondition() => throw new NotImplementedException();

    [Inject] public void Constructor(IMatch3Module match3Module) => throw new NotImplementedException();
}
