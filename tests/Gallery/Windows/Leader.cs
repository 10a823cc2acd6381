namespace Gallery.Windows;

public sealed record Leader(int Place, string Name, bool IsPlayer);
