namespace Tarnwel;

// After a turn the current view (V) first brings its player (Me) or his machine back to its middle, waits, then slides ahead.
public partial class World
{
    /// <summary>Pixels that always remain between the player and the edge of the view behind him, however narrow it is.</summary>
    const float LEAD_EDGE = 45;

    /// <summary>Facing of the player or machine that the view follows, −1 or 1; 0 if it follows nobody.</summary>
    int FollowedFace => Target?.CamFace ?? Followed.Alive()?.Facing ?? 0;

    void Lead(float delta)
    {
        int face = Target?.CamFace ?? Me.Facing;
        if (face != V.leadFace)
        {
            V.leadFace = face;
            (V.leadT, V.leadGo) = (0, 0);
            (V.centering, V.centerFrom, V.centerT) = (true, V.look, 0);
        }
        V.leadT += delta;
        if (V.centering)
        {
            V.centerT += delta;
            float back = LeadShare(V.centerT, Cam.centerTime);
            V.look = V.centerFrom * (1 - Ease.Smooth(back));
            V.centering = back < 1;
        }
        else if (V.leadT < Cam.leadDelay) (V.look, V.leadGo) = (0, 0);
        else
        {
            V.leadGo += delta;
            float most = Math.Max(V.Cam.HalfWidth - Aside() - LEAD_EDGE, 0), lead = Math.Min(Cam.lookAhead * V.lookZoom, most);
            V.look = Ease.Smooth(LeadShare(V.leadGo, Cam.leadTime)) * lead * face;
        }
    }

    /// <summary>
    /// Pixels from the middle of the screen to each of two players who share it, before any lead. They stand at its sides until
    /// the line between them lies level.
    /// </summary>
    float Aside()
    {
        var (a, b) = (views[0], views[1]);
        if (NetSolo || !b.Cam.Lives()) return 0;
        // Without the leads, which would swing otherwise, as they depend on this distance.
        float half = V.Cam.HalfWidth, between = Math.Abs(b.soloX - b.look - a.soloX + a.look);
        float turn = Math.Max((between - half) / Math.Max(GameConfig.I.coop.coopTurn, 1), b.forced);
        return Math.Min(between, half) / 2 * Maths.Cos(Ease.Smooth(turn) * Maths.PI / 2);
    }

    static float LeadShare(float t, float time) => time <= 0.01f ? 1 : Maths.Clamp01(t / time);

    /// <summary>Puts the player back in the middle of the view at once. His present direction then doesn't count as a turn.</summary>
    public void ResetLead()
    {
        TakeLook();
        V.leadFace = FollowedFace;
    }

    /// <summary>Ends the lead; returns by how many pixels the view was ahead, below 0 to the left.</summary>
    public float TakeLook()
    {
        float look = V.look;
        (V.look, V.centering, V.leadGo, V.leadT) = (0, false, 0, 0);
        return look;
    }
}
