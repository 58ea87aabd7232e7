namespace Tarnwel;

// Where the layers of a machine stand in this frame.
public sealed partial class Rig
{
    /// <summary>Pixels by which the hips sway forward with the step; negative backward.</summary>
    float hipX;

    /// <summary>Places all layers; body and head are raised by the bob.</summary>
    void Lift(float bob)
    {
        Bobbed = bob;
        GlideMounts();
        // chassisAt is a time, not a place.
        bool arriving = chassisAt >= 0;
        ArrivalShifts(out float bodyY, out float headY);
        bodyAlpha = headAlpha = 1;

        int side = Maths.Side(VisFacing);
        float look = LookShift != null && lookPose < LookShift.Length ? LookShift[lookPose] : 0;
        var headAt = Raise + new Vector2(side * (look + shownHead.X + hipX), headY + shownHead.Y + bob);
        var bodyAt = Raise + new Vector2(side * (shownBody.X + hipX), bodyY + shownBody.Y + bob);

        // The drawings of a turning body show the head, too, so they reach up to its top.
        if (bodyTurning) bodyAt = new(Raise.X + bodyTurnX, headAt.Y + Tex.InkOf(headStill).Top - Tex.InkOf(body.Sprite).Top);
        if (arriving)
        {
            bodyAlpha *= ClipAtGround(body, PhaseFrame, bodyAt);
            headAlpha *= ClipAtGround(head, headFrame, headAt);
        }
        else
        {
            body.Object.LocalPosition = bodyAt;
            head.Object.LocalPosition = headAt;
            head.Sprite = headFrame;
        }
        PlaceChassis();

        TickFlame();
        TickHaze();
        TickDust();
        Recolor();
        TickVisor();
    }

    void PlaceChassis()
    {
        chassis.Object.LocalPosition = Raise + new Vector2(chassisTurnX, hoverBob);
        chassisAlpha = 1;
        if (!chassisFrame.Lives()) return;
        if (riseBelow > 0) Sink(riseBelow);
        else chassis.Sprite = chassisFrame;
    }
}
