namespace Orvat.Framework;

/// <summary>Marks authored objects that an installer binds as they are.</summary>
public interface IBindingContent;
