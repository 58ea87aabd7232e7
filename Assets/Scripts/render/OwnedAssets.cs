namespace Tarnwel;

/// <summary>Pictures, materials and meshes that were made in code for one object. They are destroyed with it.</summary>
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
