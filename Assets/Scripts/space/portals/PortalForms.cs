namespace Tarnwel;

/// <summary>The creatures that a hero becomes for moments when he has burst out of the ground after a trip from a portal.</summary>
public static class PortalForms
{
    /// <summary>Either an alien or a beast.</summary>
    public sealed record Form(AlienParts.Kind Alien = null, BeastParts.Kind Beast = null);

    /// <summary>Forms for a hero who came out of the ground in time.</summary>
    [Lasting(Because.CATALOG)] public static readonly IReadOnlyList<Form> Big =
        [new(AlienParts.Gorilla), new(Beast: BeastParts.Shaker), new(Beast: BeastParts.Spitter), new(Beast: BeastParts.Digger)];

    /// <summary>Forms for a hero whose time ran out.</summary>
    [Lasting(Because.CATALOG)] public static readonly IReadOnlyList<Form> Small =
        [new(Beast: BeastParts.SandFleas), new(Beast: BeastParts.Leech), new(Beast: BeastParts.Roller)];

    /// <param name="failed">Whether the hero's time ran out under the ground.</param>
    public static IReadOnlyList<Form> For(bool failed) => failed ? Small : Big;

    /// <summary>Returns a random index of the list other than "except", if there is one; −1 excludes none.</summary>
    public static int Roll(IReadOnlyList<Form> list, int except)
    {
        if (list.Count < 2) return 0;
        bool excludes = except >= 0 && except < list.Count;
        int rolled = Dice.Range(0, list.Count - (excludes ? 1 : 0));
        return excludes && rolled >= except ? rolled + 1 : rolled;
    }
}
