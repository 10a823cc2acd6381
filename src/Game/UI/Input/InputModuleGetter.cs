namespace Orvat.Framework.InputModule.Impl;

/// <summary>Hands the input service to scene content that no container injects.</summary>
public sealed class InputModuleGetter : FrameworkBehaviour<InputModule>
{
    [Inject]
    public IInput? ModuleInstance { get; private set; }

    public void Init() => OrvatFramework.Inject<InputModule>(this);
}
