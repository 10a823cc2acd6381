using System.Globalization;
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Counts down, ever faster and in ever larger steps.</summary>
public sealed class StepCounter : Component
{
    [Authored] private int _start = 0;
    [Authored] private int _finish = 0;
    [Authored] private int _step = 1;
    [Authored] private int _accelerationStep = 0;

    /// <summary>Seconds before the second number.</summary>
    [Authored] private float _speed = 0.1f;

    /// <summary>Each wait is shorter than the one before by this part of it.</summary>
    [Authored] private float _accelerationSpeed = 10;

    protected override void OnStart() => Count().Forget();

    private async ValueTask Count()
    {
        var text = SceneObject.RequireComponent<Text>();
        var wait = _speed;
        for (var number = _start; number >= _finish;)
        {
            text.Value = number.ToString(CultureInfo.CurrentCulture);
            number -= _step;
            _step += _accelerationStep;
            await Wait.Seconds(wait, cancellation: DestroyToken);
            wait -= wait / _accelerationSpeed;
        }
    }
}
