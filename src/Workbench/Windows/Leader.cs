namespace Workbench.Windows;

public sealed record Leader(int Place, string Name, bool IsPlayer);
