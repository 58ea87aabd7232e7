using Game.Tests.Tools.Kit;
using Tarnwel;

namespace Game.Tests.Stands;

public class HandCamTests
{
    /// <summary>The ground goes with the pointer once the press is no click, and flies on when thrown; a nudge stops it.</summary>
    [Fact]
    public void TheGroundIsDraggedThrownAndNudged()
    {
        using var desk = new ToolDesk();
        var eye = new SceneObject("eye").Add<Camera>();
        eye.HalfHeight = Display.Height / 2f;
        var hand = new HandCam();
        hand.Reset(100);

        // A press that moves by less than 4 pixels is a click.
        To(300);
        Hold(true);
        To(303);
        Hold(false);
        Assert.Equal(100, hand.X);

        Hold(true);
        To(323);
        To(343);
        Assert.Equal(60, hand.X, 0.01f);
        Hold(false);
        float thrown = hand.X;
        Assert.True(thrown < 60);
        hand.Nudge(10);
        To(400);
        Assert.Equal(thrown + 10, hand.X, 0.01f);

        void To(float x) => Step(() => desk.Move(new(x, 300)));
        void Hold(bool down) => Step(() => desk.Left(down));
        void Step(Action act)
        {
            act();
            hand.Step(eye, 1 / 60f);
        }
    }
}
