namespace Orvat.Framework;

public interface IEditorFrameworkContext
{
    Container InitContainer(Container parentContainer);
}
