namespace Tarnwel;

// The mortar on the titan's back rises, fires a rocket from each of its six tubes, and folds down again.
public partial class TitanRig
{
    const int TUBES = 6;

    /// <summary>Seconds in which the mortar rises or sinks.</summary>
    internal const float RAISE_TIME = 0.4f;

    /// <summary>Seconds between two rockets.</summary>
    const float ROCKET_GAP = 0.25f;

    /// <summary>Seconds from the salvo's beginning until the mortar begins to sink.</summary>
    const float FIRE_END = RAISE_TIME + TUBES * ROCKET_GAP;

    /// <summary>Pixels between the aims of two rockets, and pixels by which each strays at most.</summary>
    const float FAN = 5.4f, STRAY = 4.5f;

    /// <summary>Seconds since the salvo began; −1 for none.</summary>
    float salvoT = -1;

    /// <summary>Place at which the salvo is aimed.</summary>
    Vector2 salvoAt;

    /// <summary>
    /// salvoShot: index of the tube that fired last, −1 before the first. salvoFace: side to which the titan faced when the salvo
    /// was ordered.
    /// </summary>
    int salvoShot, salvoFace;

    /// <summary>Index of the mortar's pose, not degrees: 0 is down, then come its rise and its recoil.</summary>
    int mortarAngle;

    public bool Salvoing => salvoT >= 0;

    /// <summary>Least distance in pixels, ahead of the titan's axis, at which the mortar fires at a target.</summary>
    public static float SalvoNearest => GameConfig.I.titan.mortarMin + TitanData.ToeX;

    /// <summary>Sends rockets to a place; returns false if the titan can't.</summary>
    public bool OrderSalvo(float targetX, float targetY)
    {
        if (Salvoing || folded || (targetX - AxisX) * Facing < SalvoNearest) return false;
        (salvoT, salvoAt, salvoShot, salvoFace) = (0, new(targetX, targetY), -1, Facing);
        return true;
    }

    void SalvoStep(float dt)
    {
        // Pose of the raised mortar.
        const int UP = TitanMortarData.Raise - 1;
        if (!Salvoing) return;
        salvoT += dt;
        if (salvoT >= RAISE_TIME) FireDue();

        if (salvoT < RAISE_TIME) mortarAngle = Math.Min(UP, MortarFrames(salvoT) + 1);
        else if (salvoT < FIRE_END)
            mortarAngle = UP + 1 + Math.Min(TitanMortarData.Kick - 1, MortarFrames(salvoT - RAISE_TIME - ROCKET_GAP * salvoShot));
        else if (salvoT < FIRE_END + RAISE_TIME) mortarAngle = UP - Math.Min(UP, MortarFrames(salvoT - FIRE_END));
        else (mortarAngle, salvoT) = (0, -1);
        PlaceMortar();
    }

    static int MortarFrames(float seconds) => (int)(seconds * TitanMortarData.Fps);

    /// <summary>Fires the rockets that are due. A titan that has turned round keeps the rest.</summary>
    void FireDue()
    {
        int due = Math.Min(TUBES - 1, (int)((salvoT - RAISE_TIME) / ROCKET_GAP));
        if (salvoShot < due && Facing != salvoFace) (salvoT, salvoShot) = (FIRE_END, TUBES - 1);
        while (salvoShot < due) Launch(++salvoShot);
    }

    void Launch(int tube)
    {
        var mirror = new Vector2(Facing, 1);
        var muzzle = mortarShift + new Vector2(TitanMortarData.HoleX[tube], TitanMortarData.HoleY[tube]);
        var aim = salvoAt + new Vector2(Dice.Range(-STRAY, STRAY) + (tube - (TUBES - 1) / 2f) * FAN, 0);
        fx.Rocket(Object.Position + muzzle * mirror, Maths.Direction(TitanMortarData.Launch * Maths.TO_RADIANS) * mirror, aim);
        World.I.Alive()?.Shake(amp: 1.4f, time: 0.18f, AxisX, swell: false);
    }
}
