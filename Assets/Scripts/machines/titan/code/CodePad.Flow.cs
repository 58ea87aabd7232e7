using static Tarnwel.CodePadData;

namespace Tarnwel;

// After the shaft's pad has shown the right code, sparks run down its posts, along the lid and into the shaft.
public partial class CodePad
{
    /// <summary>Pixels from the pad's left edge to the shaft's middle.</summary>
    const float SHAFT_DX = -TitanShaft.PAD_DX;

    /// <summary>World height in pixels at which a spark is gone: in the shaft, below the ground.</summary>
    const float FLOW_END = -16;

    /// <summary>Seconds in which a spark would fade; it is in the shaft long before.</summary>
    const float FLOW_FADE = 1.4f;

    /// <summary>Pixels from the pad's left edge to the middle of the green glow around it, and the glow's radius.</summary>
    const float GLOW_DX = 15, GLOW_RADIUS = 70;

    /// <summary>A spark: the column of its post, its pixels per second, and its age.</summary>
    readonly record struct Flow(int Post, float Speed, float T = 0);

    readonly List<Flow> flows = [];

    /// <summary>Seconds until the next spark.</summary>
    float flowT;

    /// <summary>Sends new sparks down the posts.</summary>
    void Charge(float dt)
    {
        for (flowT -= dt; flowT <= 0; flowT += Vary(0.01f, 0.025f))
            flows.Add(new(SharedRandom.Side < 0 ? LEFT_POST : RIGHT_POST, Speed: Vary(220, 300)));
    }

    void TickFlow(float dt)
    {
        for (int i = flows.Count - 1; i >= 0; i--)
        {
            var from = PlaceOf(flows[i]);
            var flow = flows[i] with { T = flows[i].T + dt };
            flows[i] = flow;
            var to = PlaceOf(flow);
            if (to.Y < FLOW_END) flows.RemoveAt(i);
            else if (Painter != null) DrawFlow(from, to, Maths.Clamp01(1 - flow.T / FLOW_FADE));
        }
        if (phase == Phase.Hold) Painter?.Glow(new(x + GLOW_DX, baseY), GLOW_RADIUS, GREEN.WithAlpha(0.18f), order + 2);
    }

    /// <summary>The place of a spark in the world: it runs down its post, along the lid to the shaft, and on down.</summary>
    Vector2 PlaceOf(Flow flow)
    {
        float way = flow.Speed * flow.T, along = Math.Clamp(way - POST_H, 0, SHAFT_DX - flow.Post);
        return new(x + flow.Post + along, baseY + POST_H - (way - along));
    }

    void DrawFlow(Vector2 from, Vector2 to, float alpha)
    {
        Vector2 head = Maths.Round(to.X, to.Y), tail = Maths.Round((from.X + to.X) / 2, (from.Y + to.Y) / 2);
        Painter.Rect(head, Vector2.One, GREEN_HI.WithAlpha(alpha), order + 4, unlit: true);
        if (tail != head) Painter.Rect(tail, Vector2.One, GREEN.WithAlpha(alpha * 0.7f), order + 4, unlit: true);
        Painter.Glow(head + Vector2.One / 2, 4, GREEN.WithAlpha(alpha * 0.35f), order + 3);
    }
}
