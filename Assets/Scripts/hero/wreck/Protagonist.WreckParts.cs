namespace Tarnwel;

// The pictures of a walker's wreck, made once for each kind of walker. Places are pixels from its foot, with x along its facing.
public partial class Protagonist
{
    /// <param name="Torso">Picture of the hull. TorsoX is its middle, TorsoW its width.</param>
    /// <param name="Flying">Picture of the leg that flies off; null for a walker that leaves several pieces.</param>
    /// <param name="FrontShoulderX">Place of the arm on which the wreck crawls.</param>
    sealed record WreckParts(Sprite Torso, Sprite Flying, float TorsoX, float TorsoW, float FrontShoulderX);

    [Lasting(Because.ASSET)] static readonly Dictionary<WalkerKind, WreckParts> walkerParts = [];

    WreckParts WalkerParts()
    {
        if (walkerParts.TryGetValue(Kind, out var parts)) return parts;
        var sheet = Drawing;
        var leg = sheet.WreckBits == null ? Tex.One(sheet.Wreck + "_wreck_farleg") : null;
        return walkerParts[Kind] = new(Tex.One(sheet.Wreck + "_wreck_hull"), leg.Lives() ? Centred(leg) : null,
            sheet.HullX, sheet.HullW, sheet.Hatch.X + 2.5f);
    }

    // Hull and helmet keep the seat's glass, by which the players tell each other apart.
    Sprite WreckHull() => GlassPaint.Frame(Drawing.Wreck + "_wreck_hull", 0, Glass) ?? WalkerParts().Torso;
    Sprite WreckPilot() => GlassPaint.Helmet(Drawing.Wreck + "_pilot", Glass)?[0];

    /// <summary>Returns a copy of the picture that turns about its middle.</summary>
    static Sprite Centred(Sprite s) => new(s, s.Rect, new(0.5f, 0.5f), s.PixelsPerUnit);
}
