using Desktop;
using Engine;

LaunchOptions options;
try
{
    options = LaunchOptions.Parse(args);
}
catch (FormatException exception)
{
    Console.Error.WriteLine($"{exception.Message}\n{LaunchOptions.Usage}");
    return 2;
}

GameLife.Begin(BuiltContent.FindAll(), options.Seed);
Console.WriteLine($"Would open a window of {options.Size} with the scene {options.Scene ?? Scenes.InBuild.FirstOrDefault() ?? "(none yet)"}");
GameLife.End();
return 0;
