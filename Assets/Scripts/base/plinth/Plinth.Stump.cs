namespace Tarnwel;

// The last tree's stump with its living shoot, by which a newcomer knows the ruin. Repairmen heap earth around it, and from
// the shoot that still looks out of it planters raise the new tree.
public partial class Plinth
{
    /// <summary>Frames per second of the nodding shoot.</summary>
    const float NOD_FPS = 5;

    /// <summary>Pixels by which the stump has gone into the earth once the plinth is repaired, or a thief has ruined it.</summary>
    const float STUMP_SUNK = 30;

    /// <summary>The middle of the shoot's leaves, above the stump's foot.</summary>
    static readonly Vector2 SHOOT_AT = new(2, 40);

    /// <summary>Colour of the shoot's glow.</summary>
    static readonly Color SHOOT = new(0.5f, 1, 0.45f);

    SpriteRenderer stumpSr;
    Sprite[] stumpF;

    void MakeStump()
    {
        stumpF = Tex.Frames("plinth_stump");
        stumpSr = Object.AddSprite("stump", World.LitMaterial, Band - 4, shown: false);
    }

    void ShowStump()
    {
        stumpSr.Enabled = stumpF.Length > 0 && Tree.Lives() && (!Ready || Tree.At <= TreeCore.Stage.NeedPlanter);
        if (!stumpSr.Enabled) return;
        var foot = new Vector2(0, DECK - Maths.Round(STUMP_SUNK * (Razed ? 1 : Mend)));
        stumpSr.Sprite = stumpF[(int)(NOD_FPS * WorldTime.Now) % stumpF.Length];
        stumpSr.Object.LocalPosition = foot;
        float breath = 0.75f + 0.25f * Maths.Sin(1.6f * WorldTime.Now);
        P.GlowLight(Pos + foot + SHOOT_AT, 34, SHOOT.WithAlpha(0.3f * breath), Band - 5);
    }
}
