using Desktop;
using Workbench;

return GameProgram.Start(args, WorkbenchOptions.Usage, arguments => new Trial(WorkbenchOptions.Parse(arguments)));
