namespace Tarnwel;

/// <summary>Makes creatures of one class; kinds of that class share it.</summary>
static class CreatureMaker<T> where T : Enemy, new()
{
    public static readonly Func<Enemy> Make = () => new SceneObject(typeof(T).Name).Add<T>();
}
