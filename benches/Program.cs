using System.Globalization;
using Bench;

var wanted = args.FirstOrDefault() ?? "";
var figures = typeof(IFigure).Assembly.GetTypes()
    .Where(type => type.IsClass && typeof(IFigure).IsAssignableFrom(type))
    .Select(type => (IFigure)Activator.CreateInstance(type)!)
    .Where(figure => figure.Name.StartsWith(wanted, StringComparison.Ordinal))
    .OrderBy(figure => figure.Name, StringComparer.Ordinal);
foreach (var figure in figures)
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{figure.Name} {figure.Measure():0.##}"));
