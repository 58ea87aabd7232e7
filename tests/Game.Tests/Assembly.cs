// The game's state is static, as one program plays one party. So tests take turns, and FreshFramework resets it before each.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Tarnwel.Harness.FreshFramework", "Game.Tests")]
