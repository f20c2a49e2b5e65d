/// <summary>Where screens that others need to reach register themselves, one object a type.</summary>
public sealed class ServiceLocator
{
    private static ServiceLocator? _instance;
    private readonly Dictionary<Type, object> services = [];

    public ServiceLocator()
    {
        // The first object made becomes the shared one; making a second throws and leaves the
        // first in place.
        if (_instance != null)
            throw new CannotHaveTwoInstancesException();
        _instance = this;
    }

    /// <summary>
    /// Nothing is assigned here because the constructor stores the new object in _instance itself.
    /// </summary>
    public static ServiceLocator Instance => _instance ?? new ServiceLocator();

    public static void Register<T>(T service, bool overwrite = false)
        where T : notnull
    {
        // The key is the type argument, not the object's runtime type: a service registered
        // through a base-typed variable is found only under that base type.
        if (!overwrite && Instance.services.ContainsKey(typeof(T)))
            throw new ServiceAlreadyRegisteredException(typeof(T));
        Instance.services[typeof(T)] = service;
    }

    /// <summary>
    /// The cast holds because Register, the only writer, files each object under a type that it
    /// has.
    /// </summary>
    public static T Get<T>() =>
        Instance.services.TryGetValue(typeof(T), out var service)
            ? (T)service
            : throw new ServiceNotFoundException(typeof(T));

    public sealed class CannotHaveTwoInstancesException()
        : Exception("There can be only one instance of a the Services class. It is a singleton...");

    public sealed class ServiceAlreadyRegisteredException(Type type)
        : Exception($"A service of that name ({type})  has already been registered!");

    public sealed class ServiceNotFoundException(Type type)
        : Exception(
            $"Service ({type}) not found.\nRegister services when their object is created, never look them up at that "
                + "moment, and check the order in which scripts start."
        );
}
