namespace Tarnwel;

// Where the layers of a machine stand in this frame.
public sealed partial class Rig
{
    /// <summary>Pixels by which the hips sway sideways with the step.</summary>
    float hipX;

    /// <summary>Pixels by which a twister's throw raises the layers as they stand now.</summary>
    float hopShown;

    /// <summary>Places all layers; body and head are raised by the bob.</summary>
    void Lift(float bob)
    {
        (Bobbed, hopShown) = (bob, Hop.Y);
        GlideMounts();
        bool arriving = chassisAt >= 0;
        ArrivalShifts(out float bodyY, out float headY);
        bodyAlpha = headAlpha = 1;

        int side = Maths.Side(VisFacing);
        var at = Raise + Hop;
        float look = LookShift != null && lookPose < LookShift.Length ? LookShift[lookPose] : 0;
        var headAt = at + new Vector2(side * (look + shownHead.X + hipX), headY + shownHead.Y + bob);
        var bodyAt = at + new Vector2(side * (shownBody.X + hipX), bodyY + shownBody.Y + bob);

        // The drawings of a turning body show the head, too, so they reach up to its top.
        if (bodyTurning) bodyAt = new(at.X + bodyTurnX, headAt.Y + Tex.InkOf(headStill).Top - Tex.InkOf(body.Sprite).Top);
        if (arriving)
        {
            bodyAlpha *= Clip(body, PhaseFrame, bodyAt);
            headAlpha *= Clip(head, headFrame, headAt);
        }
        else
        {
            body.Object.LocalPosition = bodyAt;
            head.Object.LocalPosition = headAt;
            head.Sprite = headFrame;
        }
        PlaceChassis(at);

        TickFlame();
        TickHaze();
        TickDust();
        Recolor();
        TickVisor();
    }

    void PlaceChassis(Vector2 at)
    {
        chassis.Object.LocalPosition = at + new Vector2(chassisTurnX, hoverBob);
        chassisAlpha = 1;
        if (!chassisFrame.Lives()) return;
        if (riseBelow > 0) Sink(riseBelow);
        else chassis.Sprite = chassisFrame;
    }
}
