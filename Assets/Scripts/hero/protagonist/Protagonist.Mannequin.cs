namespace Tarnwel;

// A walker on show walks and burns its jet on the spot.
public partial class Protagonist
{
    /// <summary>True for a display piece on a stand.</summary>
    public bool Mannequin;
    bool mannequinAcid, mannequinStill;

    /// <param name="acid">Whether its boost burns as one that acid feeds.</param>
    /// <param name="still">Whether it only stands there, with the boost off.</param>
    public void InitMannequin(float x, bool acid, bool still)
    {
        (Mannequin, mannequinAcid, mannequinStill) = (true, acid, still);
        Init(x);
        Facing = 1;
        acidK = acid ? 1 : 0;
    }

    void MannequinTick(float dt)
    {
        Emerge(dt);
        Vx = 0;
        Boosting = !mannequinStill;
        acidK = mannequinAcid ? 1 : 0;
        rig.Facing = Facing;
        rig.Walk(dt, mannequinStill ? 0 : StepFps(TopSpeed));
        Fx(dt);
        Draw();
    }
}
