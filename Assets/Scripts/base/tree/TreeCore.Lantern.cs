namespace Tarnwel;

// At night the tree's light fills the dome, and stands in rings around it: home is seen from afar.
public partial class TreeCore
{
    /// <summary>
    /// Darkness (0 to 1) from which the lantern begins to glow and at which it is full; a clouded noon doesn't reach it.
    /// LANTERN_TIME: minimum seconds in which it lights up or goes out.
    /// </summary>
    const float LANTERN_FROM = 0.45f, LANTERN_FULL = 0.95f, LANTERN_TIME = 1.5f;

    /// <summary>
    /// What gas and cracks are tinted with at night. They are drawn unlit, or dusk would turn them brown and the lantern green.
    /// </summary>
    static readonly Color BY_NIGHT = new(0.6f, 0.72f, 0.95f);

    SpriteRenderer lanternSr;

    /// <summary>How bright the dome is, 0 to 1.</summary>
    float lantern;

    /// <summary>
    /// How bright the dome is to be, 0 to 1. A withered tree shines as little as one that doesn't grow yet. The dome is dark
    /// while a larger one replaces it, and when it comes down to let the tree's oxygen out.
    /// </summary>
    float LanternWanted => Level > 0 && DomeLevel >= 1 && OldDomeShare >= 1
        ? Ease.Smooth((LightCore.Dark(X) - LANTERN_FROM) / (LANTERN_FULL - LANTERN_FROM)) * (1 - Wither) : 0;

    void ShowLantern(float dt)
    {
        lantern = Maths.Toward(lantern, LanternWanted, dt / LANTERN_TIME);
        gasSr.Color = Color.Lerp(Color.White, BY_NIGHT, LightCore.Dark(X));
        // The lantern lights the cracks up.
        crackSr.Color = Color.Lerp(gasSr.Color, Color.White, lantern) * CrackTint;
        lanternSr.Enabled = lantern > 0 && DomeLevel > 0;
        if (!lanternSr.Enabled) return;
        lanternSr.Sprite = Tex.One(TreeSheets.Glow[DomeLevel]);
        lanternSr.Color = CrackTint.WithAlpha(lantern * (0.95f + 0.05f * Maths.Sin(0.7f * WorldTime.Now)));
        lanternSr.Object.LocalPosition = domeSr.Object.LocalPosition;
    }
}
