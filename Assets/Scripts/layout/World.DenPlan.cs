namespace Tarnwel;

// Dens of the herds, one behind the first cave of each side, one in the forest and one in the oracle's dunes.
public sealed partial class World
{
    public readonly List<Den> Dens = [];
    public Den WoodsDen, DunesDen;

    [Unbuilt] public void PlaceDens(List<DenSave> saved) { }
    [Unbuilt] public void PlaceWoodsDen(float savedX, int savedVariant) { }
    [Unbuilt] public void PlaceDunesDen(float savedX) { }

    [Unbuilt] public List<DenSave> CaptureDens() => [];

    [Unbuilt] public Den DenOf(int side) => null;

    /// <summary>The den of a haunt, none for the pasture, and the ground that it looks out on.</summary>
    [Unbuilt] public Den LairDen(Fauna.Haunt home) => null;

    [Unbuilt]
    public bool LairSpan(Fauna.Haunt home, out float lo, out float hi)
    {
        lo = hi = 0;
        return false;
    }

    /// <summary>One drawn for a herd that comes from there.</summary>
    [Unbuilt] public Den HerdDen(int side) => null;

    /// <summary>The den whose mouth a way leads into.</summary>
    [Unbuilt] public Den DenOnPath(float from, float to, float half) => null;

    /// <summary>The same, or one whose door the way only passes from inside.</summary>
    [Unbuilt]
    public Den DenAhead(float from, float to, float half, out bool back)
    {
        back = false;
        return null;
    }

    [Unbuilt] public void DenSetup() { }
    [Unbuilt] public void WoodsSetup() { }
    [Unbuilt] public void DunesSetup() { }
}
