namespace Tarnwel;

/// <summary>
/// What code has made for one object: pictures, materials, also other objects. It is destroyed with that object.
/// </summary>
public sealed class OwnedAssets : Component
{
    readonly List<Destroyable> items = [];

    /// <summary>Lets things be destroyed together with their owner.</summary>
    public static void Hold(SceneObject owner, params ReadOnlySpan<Destroyable> things)
    {
        if (!owner.Lives()) return;
        foreach (var thing in things)
            if (thing.Lives()) owner.GetOrAdd<OwnedAssets>().items.Add(thing);
    }

    protected override void OnGone()
    {
        foreach (var item in items) item.Discard();
    }
}
