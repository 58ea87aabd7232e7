using System.Diagnostics.CodeAnalysis;

namespace Tarnwel.Engine;

/// <summary>Questions about things that may have been destroyed while references to them remain.</summary>
public static class Life
{
    /// <summary>
    /// Whether a thing exists and isn't destroyed, even if the game counts it as dead. Works for interfaces and plain records too.
    /// </summary>
    public static bool Lives([NotNullWhen(true)] this object? thing) => thing is Destroyable m ? !m.gone : thing is not null;

    /// <summary>The same for what is known to be destroyable, which spares the test for it.</summary>
    public static bool Lives([NotNullWhen(true)] this Destroyable? thing) => thing is not null && !thing.gone;

    /// <summary>Whether a component lives and is enabled, and its object is active in the tree.</summary>
    public static bool IsOn([NotNullWhen(true)] this Component? thing) =>
        thing.Lives() && thing.Enabled && thing.Object.ActiveInTree;

    /// <summary>The thing itself while it lives, else null: for use with ?. and ??.</summary>
    public static T? Alive<T>(this T? thing) where T : class => thing is Destroyable { gone: true } ? null : thing;

    /// <summary>The thing's own number, which nothing else gets in this run.</summary>
    public static int IdOf(this Destroyable thing) => thing.id;

    /// <summary>Destroys a thing after the late pass of this frame, before rendering. Until then it still lives.</summary>
    public static void Discard(this Destroyable? thing)
    {
        if (thing.Lives()) Scenes.DestroyLater(thing);
    }

    /// <summary>Destroys a thing at once, not at the end of the frame, so that its replacement can be built right away.</summary>
    public static void DiscardNow(this Destroyable? thing)
    {
        if (thing.Lives()) thing.Destroy();
    }
}
