namespace Tarnwel;

// On the parade stand it shows its trade, again and again.
public partial class Robot
{
    public enum ParadeAct { None, Work, Fire, Beam, Mend }

    /// <summary>What a repairman on parade pretends to weld.</summary>
    static readonly Vector2 PARADE_MEND = new(44, 66);

    ParadeAct parade;

    public void Parade(ParadeAct act, int step, float home)
    {
        (parade, demoStep, facing, X) = (act, step, 1, home);
    }

    void ParadeTick(float dt)
    {
        switch (parade)
        {
            case ParadeAct.Work: KeepShowing(); break;
            case ParadeAct.Fire: ParadeFire(dt); break;
            case ParadeAct.Mend:
                KeepShowing();
                mending = true;
                WeldBeam(Pos + new Vector2(PARADE_MEND.X * facing, PARADE_MEND.Y), PLAIN_SWAY);
                break;
        }
    }

    void KeepShowing()
    {
        if (demoT <= 0) (chore, demoT) = (0, DEMO_TIME);
    }
}
