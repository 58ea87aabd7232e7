namespace Tarnwel;

/// <summary>
/// The dunes where the sand oracle sleeps: one ridge on the ground line, and two planes in warm haze behind it.
/// </summary>
public sealed class OracleDunes : Location
{
    const int ORDER = 1;

    protected override string Sheet => "oracle_dunes";

    /// <summary>Half the width of the dunes. The animals of their den roam over all of them.</summary>
    public float Half { get; private set; }

    /// <summary>Returns the dunes' outline for the planner: a new one each time, since the planner changes it.</summary>
    public static Layout.Bulk Silhouette() => Tex.Maybe("oracle_dunes") is [var ridge, ..]
        ? Layout.Bulk.OfSprites("Дюны оракула", (ridge, 0)) : Layout.Bulk.OfSprites("Дюны оракула");

    public void Init(float at)
    {
        X = Maths.Round(at);
        BackgroundSounds.Add(this, "oracle_dunes", "bg_oracle_dunes", () => (X - Half, X + Half));
        if (Frame("oracle_dunes") is { } ridge)
        {
            Make(ridge, ORDER, Pallor.Big).Object.Position = new(X, 0);
            Half = ridge.Rect.W / 2;
        }
        MakeFog(SAND);
        if (Frame("oracle_dunes_mid") is { } mid)
        {
            var mask = Frame("oracle_dunes_mid_fog");
            layers.Add(mid, mask, LocationLayers.MID, anchor: 0, off: 0, mid.Rect.W, flip: false, Pallor.Big);
        }
        if (Frame("oracle_dunes_far") is { } far)
            layers.Add(far, mask: null, LocationLayers.FAR, anchor: 0, off: 0, far.Rect.W, flip: false, Pallor.Big);
        MakeApron();
        Place(X);
    }

    static Sprite Frame(string sheet)
    {
        if (Tex.Maybe(sheet) is [var first, ..]) return first;
        // Today the art tool (tools/art) paints the sheet, not the script in the message.
        Log.Error($"Дюны оракула: нет листа Sprites/{sheet} — tools/oracle_dunes/gen_oracle_dunes --install");
        return null;
    }
}
