namespace Tarnwel;

// In a cutscene the walker goes to a place, and then faces a given side.
public partial class Protagonist
{
    bool inCutscene;

    /// <summary>World x to which a cutscene sends the walker; NaN once it is there, and without a cutscene.</summary>
    float cutsceneTo = float.NaN;

    /// <summary>Direction in which the walker faces once it is there, −1 or 1.</summary>
    int cutsceneFace = 1;

    public override bool InCutscene => inCutscene;
    public bool CutsceneArrived => inCutscene && float.IsNaN(cutsceneTo);

    /// <param name="faceAt">Direction to face once it is there, not a place: below 0 left, else right.</param>
    public void BeginCutscene(float walkTo, float faceAt)
    {
        inCutscene = true;
        cutsceneTo = walkTo;
        cutsceneFace = Maths.Side(faceAt);
        StopBoost();
        BeamOff();
    }

    public void EndCutscene()
    {
        inCutscene = false;
        cutsceneTo = float.NaN;
    }

    /// <summary>Frees the walker from its cutscene for a while. Returns what puts it back into it.</summary>
    public Action PauseCutscene()
    {
        var was = (inCutscene, cutsceneTo, cutsceneFace);
        EndCutscene();
        return () => (inCutscene, cutsceneTo, cutsceneFace) = was;
    }

    void CutsceneTick(float dt)
    {
        StopBoost();
        float way = cutsceneTo - X, speed = CruiseSpeed;
        if (Math.Abs(way) <= speed * dt)
        {
            X = cutsceneTo;
            cutsceneTo = float.NaN;
        }
        if (float.IsNaN(cutsceneTo))
        {
            Vx = 0;
            Facing = cutsceneFace;
        }
        else
        {
            Facing = MathF.Sign(way);
            Vx = Facing * speed;
            X += Vx * dt;
            DigOut(dt);
        }
        rig.Facing = Facing;
        StepOrStand(dt);
        EndUnsteered(dt, mayBoost: false);
    }
}
