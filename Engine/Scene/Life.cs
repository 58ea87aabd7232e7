using System.Diagnostics.CodeAnalysis;

namespace Tarnwel.Engine;

/// <summary>What can be asked of a reference that may have outlived what it pointed to.</summary>
public static class Life
{
    /// <summary>The one test for "exists and is not destroyed", for interfaces and plain records too.</summary>
    public static bool Lives([NotNullWhen(true)] this object? thing) => thing is Destroyable m ? !m.gone : thing is not null;

    /// <summary>It lives, is enabled, and its object is active in the tree.</summary>
    public static bool IsOn([NotNullWhen(true)] this Component? thing) => thing.Lives() && thing.Enabled && thing.Object.ActiveInTree;

    /// <summary>The thing itself while it lives, else null: for use with ?. and ??.</summary>
    public static T? Alive<T>(this T? thing) where T : class => thing.Lives() ? thing : null;

    /// <summary>A small number, given once and never reused in a run.</summary>
    public static int IdOf(this Destroyable thing) => thing.id;

    /// <summary>Destroys after the late pass of this frame, before rendering.</summary>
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
