namespace Tarnwel;

/// <summary>Makes creatures of one class; kinds of that class share it.</summary>
static class CreatureMaker<T> where T : Enemy, new()
{
    /// <summary>Makes a creature that isn't ready yet: World.Hatch, or else Enemy.Init, gives it its body.</summary>
    public static readonly Func<Enemy> Make = () => new SceneObject(typeof(T).Name).Add<T>();
}
