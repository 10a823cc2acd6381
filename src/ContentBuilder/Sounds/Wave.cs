namespace ContentBuilder.Sounds;

internal enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
}
