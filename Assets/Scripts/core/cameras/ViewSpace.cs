namespace Tarnwel;

/// <summary>
/// How much of space light and shaders show. It is that of the first view; while another view draws, that one's is in force.
/// </summary>
public sealed class ViewSpace
{
    static readonly int SpaceId = Shaders.Id("_Space"), LimbId = Shaders.Id("_Limb");

    /// <summary>True while another view's is in force. What the first view has is kept below.</summary>
    bool spaceHeld;
    float spaceWas, rayWas, spaceGlobal, limbGlobal;
    Color lightWas;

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
        var light = LightCore.SwapGlobal(view.spaceK);
        if (!spaceHeld) lightWas = light;
        spaceHeld = true;
    }

    public void GiveBack()
    {
        if (!spaceHeld) return;
        LightCore.SpaceK = spaceWas;
        FlightCore.RayAir = rayWas;
        Shaders.Values.Set(SpaceId, spaceGlobal);
        Shaders.Values.Set(LimbId, limbGlobal);
        LightCore.RestoreGlobal(lightWas);
        spaceHeld = false;
    }
}
