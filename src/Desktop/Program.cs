using Desktop;

return GameProgram.Start(args, LaunchOptions.Usage, arguments => new GameProgram(LaunchOptions.Parse(arguments)));
