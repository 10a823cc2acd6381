using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Gives a view its object, when and as long as the view's options say, and leads commands, data and state between the two.</summary>
public sealed class Mediator
{
    private readonly AbstractView _abstractView;
    private readonly SceneObject _parent;
    private readonly IInstantiator _instantiator;
    private IInitializableView? _view;
    private CompositeDisposable? _objectBindings;
    private DisposableBag _disposables;

    public Mediator(AbstractView abstractView, SceneObject parent, IInstantiator instantiator)
    {
        _abstractView = abstractView;
        _parent = parent;
        _instantiator = instantiator;
        var options = abstractView.Options;
        if ((options & (ViewOptions.CreateOnShow | ViewOptions.RemoveOnHide)) != 0)
            abstractView.ShowCommand.Subscribe(_ => CreateAndShow()).AddTo(ref _disposables);
        if (options.HasFlag(ViewOptions.RemoveOnHide))
            abstractView.State.Where(state => state == ViewState.Invisible).Subscribe(_ => RemoveObject()).AddTo(ref _disposables);
        if (!options.HasFlag(ViewOptions.CreateOnShow))
            CreateObject();
    }

    public SceneObject? ObjectInstance { get; private set; }

    public void Remove()
    {
        _disposables.Dispose();
        RemoveObject();
    }

    private void CreateAndShow()
    {
        if (ObjectInstance.Exists())
            return;
        CreateObject();
        if (_view is { State.CurrentValue: not ViewState.Visible })
            _view.Show();
    }

    private void CreateObject()
    {
        if (!_abstractView.Template.Exists())
        {
            Log.Error($"The template of the view '{_abstractView.TemplateName}' is missing");
            return;
        }
        var instance = _instantiator.Create(_abstractView.Template, _parent);
        ObjectInstance = instance;
        // They end with the object, whoever destroys it.
        var bindings = _objectBindings = [];
        instance.Destroyed += bindings.Dispose;
        // Data comes first, so that the view has something to show.
        _abstractView.DataProvider.Subscribe(SetData).AddTo(bindings);
        _abstractView.Instance = instance;
        var view = _view = instance.GetComponent<IInitializableView>() ?? instance.AddComponent<DefaultView>();
        view.Init(_abstractView.State.CurrentValue);
        _abstractView.Bind(view.State);
        Disposable.Create(_abstractView.Unbind).AddTo(bindings);
        _abstractView.ShowCommand.Subscribe(_ => view.Show()).AddTo(bindings);
        _abstractView.HideCommand.Subscribe(_ => view.Hide()).AddTo(bindings);
        if (_abstractView.Options.HasFlag(ViewOptions.Focused) && instance.GetComponent<IFocused>() is null)
            _instantiator.AddComponent<GuiFocus>(instance);
    }

    private void RemoveObject()
    {
        if (ObjectInstance is null)
            return;
        _objectBindings!.Dispose();
        ObjectInstance.Destroy();
        // Whoever still knows the view would keep all that its scene was made of.
        if (_abstractView.Instance == ObjectInstance)
            _abstractView.Instance = null;
        ObjectInstance = null;
        _view = null;
    }

    private void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider is null)
            return;
        if (!ObjectInstance.Exists())
        {
            Log.Warning($"The view '{_abstractView.TemplateName}' has no scene object for its data");
            return;
        }
        foreach (var consumer in ObjectInstance.GetComponents<IDataConsumer>())
            consumer.SetData(dataProvider);
    }
}
