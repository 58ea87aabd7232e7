namespace Tarnwel;

/// <summary>The board near the base that counts the sols.</summary>
[NotSaved("огни берутся из числа солов мира; своё у табло — только эффекты на секунды")]
public sealed partial class DayBoard : Entity
{
    [Unbuilt] public void Init(float x) => X = x;
    [Unbuilt] public void Dawn() { }
    [Unbuilt] public void GameOver() { }

    /// <summary>Seconds since its show of a lost game ended: negative before that, not a number if it has no show.</summary>
    [Unbuilt] public float OverRest => float.NaN;
}
