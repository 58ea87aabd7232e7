namespace Tarnwel;

/// <summary>The titan as the body of a player who steers it. It is part of the titan even while nobody sits inside.</summary>
[NotSaved("пилот Титана: пишется в записи Титана (TitanSave.pilot)")]
public sealed class TitanPilot : MachinePilot
{
    TitanField titan;

    /// <summary>X in the last frame; NaN before the first.</summary>
    float lastX = float.NaN;

    public override bool IsWhole => titan.Lives() && titan.BodyAlive;

    public static TitanPilot Attach(TitanField f, TitanRig rig)
    {
        var body = rig.Object.GetOrAdd<TitanPilot>();
        (body.titan, body.lastX) = (f, float.NaN);
        return body;
    }

    protected override void OnFrame()
    {
        Vx = !float.IsNaN(lastX) && Time.Delta > 0 ? (X - lastX) / Time.Delta : 0;
        lastX = X;
        if (titan.Lives()) Facing = titan.TitanFace;
    }
}
