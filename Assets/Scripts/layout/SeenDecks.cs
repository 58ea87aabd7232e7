namespace Tarnwel;

/// <summary>Remembers which scenery earlier parties have shown, so that new ones get the rest first.</summary>
public static partial class SeenDecks
{
    /// <summary>Puts what nobody has seen yet in front.</summary>
    [Unbuilt] public static void Order<T>(List<T> deck, Func<T, string> name) { }

    /// <summary>The number of the one to take.</summary>
    [Unbuilt] public static int Pick<T>(List<T> deck, Func<T, string> name) => 0;
    [Unbuilt] public static void Commit(IEnumerable<string> shown) { }
}
