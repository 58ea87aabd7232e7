namespace Tarnwel.Engine.Tests;

public class FrameTests
{
    static readonly List<string> told = [];

    [Fact]
    public void AFrameGoesInOrder()
    {
        told.Clear();
        using var stage = new Stage(() => new SceneObject("a").Add<Teller>());
        stage.Frames(2);
        Assert.Equal("wake show begin fixed frame routine late end fixed frame routine late end", string.Join(' ', told));
    }

    sealed class Teller : Component
    {
        protected internal override void OnWake()
        {
            told.Add("wake");
            StartRoutine(Steps());
            StartRoutine(Ends());
        }
        protected internal override void OnShow() => told.Add("show");
        protected internal override void OnBegin() => told.Add("begin");
        protected internal override void OnFixed() => told.Add("fixed");
        protected internal override void OnFrame() => told.Add("frame");
        protected internal override void OnLate() => told.Add("late");

        static System.Collections.IEnumerator Steps()
        {
            while (true)
            {
                yield return null;
                told.Add("routine");
            }
        }

        static System.Collections.IEnumerator Ends()
        {
            while (true)
            {
                yield return Wait.EndOfFrame;
                told.Add("end");
            }
        }
    }
}
