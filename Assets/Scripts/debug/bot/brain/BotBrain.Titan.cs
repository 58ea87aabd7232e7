namespace Tarnwel;

// Boards the titan, and decides what to do with it.
public sealed partial class BotBrain
{
    /// <summary>
    /// TITAN_RANGE: pixels from which the titan fights the boss. TITAN_HURT, TITAN_READY: shares of its hit points below which it
    /// goes home, and from which it may fight.
    /// </summary>
    const float TITAN_RANGE = 480, TITAN_HURT = 0.5f, TITAN_READY = 0.85f;

    /// <summary>
    /// At night, in pixels: the titan turns to creatures within SEE, and goes up to STANCE to those that are further than REACH.
    /// </summary>
    const float TITAN_SEE = 640, TITAN_REACH = 360, TITAN_STANCE = 300;

    /// <summary>
    /// TITAN_POST: pixels from home at which the titan stands guard. TITAN_WATCH: seconds that it stays on each side.
    /// </summary>
    const float TITAN_POST = 300, TITAN_WATCH = 8;

    /// <summary>
    /// TITAN_THERE: pixels from the goal at which the titan has arrived. BOARD_GAP: seconds between two tries to get in or out.
    /// </summary>
    const float TITAN_THERE = 25, BOARD_GAP = 1.5f;

    float boardPressAt = NEVER;

    static float BoardX(TitanField tf) => tf.TitanX + 10 * tf.TitanFace;

    void BoardTick(Protagonist h, float now)
    {
        if (TitanField.I.Alive() is not { Hp: > 0 } tf)
        {
            plan = null;
            return;
        }
        bool beside = (h.X - tf.TitanX) * tf.TitanFace is > -50 and < 70 && Math.Abs(h.Vx) < STOP_V;
        if (DriveTo(h, BoardX(tf), 10, boost: true) || beside) PressEvery(BOARD_GAP, ref boardPressAt, now);
    }

    void TitanTick(TitanField tf, float now)
    {
        if (tf.Hp < TITAN_HURT * tf.MaxHp) TitanTo(tf, HomeX, 0, "Титан ранен — веду домой, пусть латают", Mood.Home);
        else if (tf.NeedsMend && !TitanFit(tf) && !W.IsNight && FromHome(tf.TitanX) < TITAN_POST)
            TitanTo(tf, HomeX, 0, "Титана латают — жду", Mood.Home);
        else if (Boss is { } b && W.OxygenFreed && !CavesInWay())
            TitanTo(tf, b.X - TITAN_RANGE * SideOf(b.X), SideOf(b.X), "Иду Титаном на главный разлом!", Mood.Hunt);
        else if (W.IsNight) TitanGuards(tf, now);
        else if (InsideX(tf.TitanX, 80) is var inside && Math.Abs(inside - tf.TitanX) > TITAN_THERE)
            TitanTo(tf, inside, 0, "Утро — завожу Титана за стены", Mood.Home);
        else
        {
            Wait("Утро — Титан за стеной, вылезаю, пора по делам", Mood.Think);
            PressEvery(BOARD_GAP, ref boardPressAt, now);
        }
    }

    void TitanGuards(TitanField tf, float now)
    {
        float toFoe = TITAN_SEE;
        foreach (var e in eyes.EnemiesInView)
            if (e.Lives() && Math.Abs(e.X - tf.TitanX) < Math.Abs(toFoe)) toFoe = e.X - tf.TitanX;
        if (toFoe < TITAN_SEE)
        {
            int face = Maths.Side(toFoe);
            float stance = tf.TitanX + (Math.Abs(toFoe) > TITAN_REACH ? toFoe - TITAN_STANCE * face : 0);
            TitanTo(tf, InsideX(stance, 60), face, "Титан бьёт тварей у стены", Mood.Hunt);
            return;
        }
        // If the night began in the titan, no patrol has chosen a side yet.
        if (patrolSide == 0) patrolSide = 1;
        float post = InsideX(HomeX + patrolSide * TITAN_POST, 60);
        TitanTo(tf, post, patrolSide, "Титан сторожит базу", Mood.Watch);
        if (Math.Abs(tf.TitanX - post) < 30 && now > lingerUntil) (patrolSide, lingerUntil) = (-patrolSide, now + TITAN_WATCH);
    }

    /// <param name="face">Which way it turns once it is there; 0 is as it stands.</param>
    void TitanTo(TitanField tf, float x, int face, string doing, Mood feel)
    {
        Say(doing, feel);
        hands.Axis = Math.Abs(x - tf.TitanX) > TITAN_THERE ? Maths.Side(x - tf.TitanX) : face != tf.TitanFace ? face : 0;
    }
}
