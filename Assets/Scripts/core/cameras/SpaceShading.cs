namespace Tarnwel;

/// <summary>
/// How far light and shaders show outer space instead of the sky above the ground: from 0 to 1. Usually the first view's value
/// counts; while another view is drawn, that one's does. The planet's edge (limb) and the air for sunbeams (rayAir) go with it.
/// </summary>
public sealed class SpaceShading
{
    static readonly int SpaceId = Shaders.Id("_Space"), LimbId = Shaders.Id("_Limb");

    /// <summary>True while another view's values count, from Hold to GiveBack.</summary>
    bool spaceHeld;

    /// <summary>
    /// What counted before, for GiveBack. spaceWas, rayWas: LightCore.SpaceK and FlightCore.RayAir. spaceGlobal, limbGlobal: the
    /// shaders' values.
    /// </summary>
    float spaceWas, rayWas, spaceGlobal, limbGlobal;
    Color lightWas;

    /// <summary>True while the land has the colours of another view, whose light differs.</summary>
    bool tinted;

    /// <summary>Lets another view's values count, until <see cref="GiveBack"/>.</summary>
    public void Hold(World.CamView view)
    {
        var values = Shaders.Values;
        if (!spaceHeld)
            (spaceWas, rayWas, spaceGlobal, limbGlobal) =
                (LightCore.SpaceK, FlightCore.RayAir, values.Float(SpaceId), values.Float(LimbId));
        LightCore.SpaceK = view.spaceK;
        FlightCore.RayAir = view.rayAir;
        values.Set(SpaceId, view.spaceK);
        values.Set(LimbId, view.limb);
        // The watch windows belong to no player.
        float playerX = view.Index == 1 ? World.I.GloomXOf(seat: 1) : float.NaN;
        var light = LightCore.SwapGlobal(playerX);
        if (!spaceHeld) lightWas = light;
        spaceHeld = true;
        var lit = LightCore.LitNow = LightCore.LitAt(playerX).WithAlpha(1);
        float dark = LightCore.DarkInView(playerX);
        if (!tinted && view.spaceK == spaceWas && lit == LightCore.Lit && dark == LightCore.Darkness) return;
        tinted = true;
        World.I.TintLand(lit, dark);
    }

    public void GiveBack()
    {
        if (!spaceHeld) return;
        LightCore.SpaceK = spaceWas;
        FlightCore.RayAir = rayWas;
        Shaders.Values.Set(SpaceId, spaceGlobal);
        Shaders.Values.Set(LimbId, limbGlobal);
        LightCore.RestoreGlobal(lightWas);
        LightCore.LitNow = LightCore.Lit;
        if (tinted) World.I.TintLand(LightCore.Lit, LightCore.Darkness);
        spaceHeld = tinted = false;
    }
}
