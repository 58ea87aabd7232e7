namespace Tarnwel;

// Where the crown is, and its green light at night.
public partial class TreeCore
{
    static readonly Color CROWN_GLOW = new(0.45f, 1, 0.55f), CROWN_LIGHT = new(0.5f, 1, 0.6f);

    /// <summary>Maximum brightness of the crown's light, which swells and fades.</summary>
    const float CROWN_POWER = 1.5f;

    Light2D crownLight;

    /// <summary>Height of the tree in pixels, on which the crown's place and size depend.</summary>
    float CrownH => Maths.Lerp(TREE_H[Level], TREE_H[Level + 1], Growth);

    /// <summary>The middle of the crown.</summary>
    public Vector2 CrownAt => new(X, DeckY + 0.72f * CrownH);

    /// <summary>Pixels to which leaves reach from the crown's middle: to each side, and up and down.</summary>
    public Vector2 CrownSpread => new Vector2(0.42f, 0.4f) * CrownH;

    void NightGlow()
    {
        if (Painter.I is not { } p || !World.I.Lives()) return;
        float dark = LightCore.Dark(X);
        dark = Level > 0 && leafSr.Enabled && dark > 0.05f ? dark * (1 - Wither) : 0;
        if (dark <= 0.03f)
        {
            if (crownLight.Lives()) crownLight.Enabled = false;
            return;
        }
        float high = CrownH, breath = 0.72f + 0.28f * Maths.Sin(0.7f * WorldTime.Now), k = dark * breath;
        var middle = CrownAt;
        int behindLeaves = Plinth.Band - 4;
        p.Glow(middle, 1.15f * high, CROWN_GLOW.WithAlpha(0.13f * k), behindLeaves);
        p.Glow(middle, 0.72f * high, CROWN_GLOW.WithAlpha(0.17f * k), behindLeaves);
        p.Glow(middle + new Vector2(0, 0.12f * high), 0.4f * high, CROWN_GLOW.WithAlpha(0.2f * k), behindLeaves);

        if (!crownLight.Lives())
            crownLight = World.MakeLight(Object, default, intensity: 0, CROWN_LIGHT, scale: 1, managed: false);
        crownLight.Enabled = true;
        crownLight.Object.LocalPosition = new(0, middle.Y);
        crownLight.Intensity = CROWN_POWER * k;
        World.SetLightScale(crownLight, Math.Max(1.2f, high / 90));
    }
}
