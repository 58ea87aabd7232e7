namespace Tarnwel;

// The titan's record holds its place, its hit points and whether the first player drives it. Whether the second player does is in
// his own record: if that is read before the titan is there, PilotDue keeps his seat until then. A pilot who was on his way in or
// out comes back outside.
public partial class TitanField
{
    /// <summary>Writes the titan into the record, if one is out in the world.</summary>
    public static TitanSave Capture(TitanSave s)
    {
        if (I.Lives()) (s.x, s.face, s.hp, s.pilot) = (I.X, I.TitanFace, I.Hp, SeatIn(0));
        return s;
    }

    /// <summary>Puts back a saved titan, unless the shaft out of which it once came has already done so.</summary>
    public static void Restore(World w, TitanSave s)
    {
        if (I.Lives() || s == null || float.IsNaN(s.x)) return;
        Spawn(w, s.x);
        I.Resume(s.x, s.face, s.pilot, s.hp);
    }

    /// <summary>
    /// Puts the titan at a place, with the first player in it (pilot) or without. hp: NaN keeps the hit points. Older parties
    /// have titans beyond a strait, where no walker comes; those are put ashore.
    /// </summary>
    public void Resume(float x, int face, bool pilot, float hp)
    {
        if (!float.IsNaN(hp)) Hp = Math.Clamp(hp, 0, MaxHp);
        swap.Resume(Water.Ashore(x, w.HomeX, TitanSwap.SHORE_KEEP), face, pilot);
        lastTitanX = rig.Center(X);
        if (PilotDue >= 0)
        {
            (int seat, PilotDue) = (PilotDue, -1);
            SeatPilot(seat);
        }

        // The titan was saved in its agony, which begins again.
        if (Hp <= 0) Die();
    }
}
