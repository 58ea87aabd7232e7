namespace Tarnwel;

// The camp's eight layers, the portal's pictures, and the lights of the yard.
public partial class Outpost
{
    /// <summary>
    /// Sorting orders, counted from the band's first: the portal's field, the glowing clot as which a player travels, the portal
    /// itself, its spikes, lamps and arc, motes, and flashes.
    /// </summary>
    public const int O_FIELD = 6, O_CLOT = 7, O_PORTAL = 8, O_SPIKES = 9, O_LIT = 10, O_ARC = 11, O_MOTES = 12, O_FX = 13;

    /// <summary>
    /// The light that the portal's field throws: its height in pixels, and its reach as a multiple of World.LIGHT_REACH.
    /// </summary>
    const float GLOW_Y = 40, GLOW_SCALE = 2.8f;

    /// <summary>Direction in degrees of a flood light that looks down.</summary>
    const float DOWN = 180;

    /// <summary>The camp's pictures, as LAYERS lists them, and the portal's pairs of spikes; layerF and spikeF are their frames.</summary>
    readonly SpriteRenderer[] layers = new SpriteRenderer[LAYERS.Length], spikes = new SpriteRenderer[PAIRS];
    readonly Sprite[][] layerF = new Sprite[LAYERS.Length][], spikeF = new Sprite[PAIRS][];

    /// <summary>The portal's field, its lamps and the arc between its horns, which all shine by themselves.</summary>
    SpriteRenderer fieldPic, lit, arc;

    /// <summary>Frames of the lamps that burn, of the lamps while they come on, and of the arc.</summary>
    Sprite[] litF, litOnF, arcF;
    Material fieldMat;
    Light2D glow;

    public static int LayerIndex(string sheet) => Array.FindIndex(LAYERS, layer => layer.Sheet == sheet);
    public int LayerOrder(string sheet) => Band + LAYERS[Math.Max(LayerIndex(sheet), 0)].Order;

    public void ShowLayer(string sheet)
    {
        if (LayerIndex(sheet) is >= 0 and var i) layers[i].Enabled = true;
    }

    public void ShowPortal()
    {
        Spr.Enabled = true;
        foreach (var pair in spikes) pair.Enabled = true;
    }

    void MakeLayers()
    {
        for (int i = 0; i < LAYERS.Length; i++)
        {
            var (sheet, order) = LAYERS[i];
            layerF[i] = Tex.Frames(sheet);
            layers[i] = Object.AddSprite(sheet, Pallor.Winter, Band + order, Tex.Pick(layerF[i], 0), shown: Built);
            LightCore.Attach(layers[i], offset: 1, sheet);
        }
    }

    void MakePortal()
    {
        var unlit = World.UnlitMaterial ?? World.LitMaterial;
        MakeSprite(Tex.Frames("portal_sleep"), Band + O_PORTAL).Enabled = Built;
        if (Assets.Load<Material>("Materials/PortalField") is { } shared) OwnedAssets.Hold(Object, fieldMat = new(shared));
        fieldPic = Object.AddSprite("field", fieldMat ?? unlit, Band + O_FIELD, Tex.One("portal_field_data"), shown: false);
        for (int pair = 0; pair < PAIRS; pair++)
        {
            spikeF[pair] = Tex.Frames("portal_spikes_p" + pair);
            spikes[pair] =
                Object.AddSprite("spikes" + pair, World.LitMaterial, Band + O_SPIKES, Tex.Pick(spikeF[pair], 0), shown: Built);
        }
        (litF, litOnF, arcF) = (Tex.Frames("portal_lit"), Tex.Frames("portal_lit_on"), Tex.Frames("portal_arc"));
        lit = Object.AddSprite("lit", unlit, Band + O_LIT, Tex.Pick(litF, 0), shown: false);
        arc = Object.AddSprite("arc", unlit, Band + O_ARC, Tex.Pick(arcF, 0), shown: false);
        glow = World.MakeLight(Object, new(0, GLOW_Y), intensity: 0, GLOW, GLOW_SCALE, managed: false);
    }

    void Floods()
    {
        foreach (var (at, width, range, color, power) in FLOODS) LightCore.Flood(Object, at, DOWN, width, range, color, power);
        foreach (var (at, color, power, scale) in YARD) World.MakeLight(Object, at, power, color, scale);
    }
}
