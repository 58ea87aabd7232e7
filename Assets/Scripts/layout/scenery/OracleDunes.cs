namespace Tarnwel;

/// <summary>
/// The dunes where the sand oracle sleeps: one ridge on the ground line, and two planes in warm haze behind it.
/// </summary>
public sealed class OracleDunes : Component
{
    const int ORDER = 1;
    const float FOG_H = 360;
    static readonly float[] FOG_ALPHA = [0.55f, 0.25f];
    static readonly Color FOG = new Color32(180, 156, 134), FADE = new Color32(166, 142, 122);

    public float x;

    LocationLayers layers;
    Apron apron;

    public float X => x;

    /// <summary>Half the width of their ground, where the grotto's animals roam.</summary>
    public float Half { get; private set; }

    /// <summary>Returns the dunes' outline for the planner, a new one each time.</summary>
    public static Layout.Bulk Silhouette() => Tex.Maybe("oracle_dunes") is [var ridge, ..]
        ? Layout.Bulk.OfSprites("Дюны оракула", (ridge, 0)) : Layout.Bulk.OfSprites("Дюны оракула");

    public void Init(float at)
    {
        x = Maths.Round(at);
        BackgroundSounds.Add(this, "oracle_dunes", "bg_oracle_dunes", () => (x - Half, x + Half));
        if (Frame("oracle_dunes") is { } ridge)
        {
            Make(ridge, ORDER, Pallor.Big).Object.Position = new(x, 0);
            Half = ridge.Rect.W / 2;
        }
        layers = new(Make, Derelict.SoftSprite(band: true), FOG, FOG_ALPHA, FADE);
        if (Frame("oracle_dunes_mid") is { } mid)
            layers.Add(mid, Frame("oracle_dunes_mid_fog"), LocationLayers.MID, 0, 0, mid.Rect.W, flip: false, Pallor.Big);
        if (Frame("oracle_dunes_far") is { } far)
            layers.Add(far, mask: null, LocationLayers.FAR, 0, 0, far.Rect.W, flip: false, Pallor.Big);
        apron = new(Make, "apron_oracle_dunes", x);
        Place(x);
    }

    /// <summary>Puts their planes where a camera sees them.</summary>
    public void Place(float cx)
    {
        layers?.Place(x, cx, FOG_H, 1);
        apron?.Place(cx);
    }

    static Sprite Frame(string sheet)
    {
        if (Tex.Maybe(sheet) is [var first, ..]) return first;
        Log.Error($"Дюны оракула: нет листа Sprites/{sheet} — tools/oracle_dunes/gen_oracle_dunes --install");
        return null;
    }

    SpriteRenderer Make(Sprite sprite, int order, Material material) => Object.AddSprite("oracle_dunes", material, order, sprite);
}
