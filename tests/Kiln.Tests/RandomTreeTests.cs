/*
 * Lets eight nodes change the tree from inside their own callbacks, then checks that each is live
 * exactly when its place in the tree says so. Posted calls to Meddle start the changes; OnCreated,
 * OnEnabled and OnDisabled may start more while the first is still under way.
 */
namespace Kiln.Tests;

/// <summary>Nodes whose callbacks switch, move and destroy each other at random.</summary>
public sealed class RandomTreeTests
{
    [Fact]
    public void EveryNodeKnowsWhetherItIsLive()
    {
        // The seed fixes the whole run, so the numbers listed on failure repeat it.
        int[] broken = [.. Enumerable.Range(0, 2000).Where(static seed => !Holds(new Random(seed)))];
        Assert.Empty(broken);
    }

    private static bool Holds(Random random)
    {
        using HeadlessHost host = new(72, 128);
        host.Failed = static _ => { }; // what cannot be put there says so
        List<Meddler> nodes = [];
        for (int i = 0; i < 8; i++)
        {
            nodes.Add(new Meddler(host.Stage, nodes, random));
        }
        for (int i = 0; i < 40; i++)
        {
            host.Post(nodes[random.Next(nodes.Count)].Meddle);
            host.Step();
        }
        return nodes.TrueForAll(static node => node.IsLive == ShouldBeLive(node) && node.IsTold == node.IsLive);
    }

    /// <summary>
    /// Works liveness out afresh, from the node up through its parents to the stage.
    /// </summary>
    private static bool ShouldBeLive(Node node) =>
        node is Stage || node is { Active: true, IsDestroyed: false, Parent: not null } && ShouldBeLive(node.Parent);

    private sealed class Meddler(Stage stage, List<Meddler> nodes, Random random) : Node
    {
        /// <summary>Enabled once more often than disabled.</summary>
        public bool IsTold { get; private set; }

        public void Meddle()
        {
            (Meddler one, Meddler other) = (nodes[random.Next(nodes.Count)], nodes[random.Next(nodes.Count)]);
            switch (random.Next(6))
            {
                case 0:
                    one.Active = !one.Active;
                    break;
                case 1:
                    // Both may be the same node, or other may hold one; such failures go to
                    // host.Failed.
                    one.Add(other);
                    break;
                case 2:
                    stage.Add(one);
                    break;
                case 3:
                    one.BringToFront();
                    break;
                // Destroying is rare, 1 in 30, so nodes remain to be moved.
                case 4 when random.Next(5) == 0:
                    one.Destroy();
                    break;
            }
        }

        protected override void OnCreated() => MaybeMeddle();

        protected override void OnEnabled()
        {
            // Set before meddling, which may disable this node again; set afterwards, it would
            // overwrite the newer value.
            IsTold = true;
            MaybeMeddle();
        }

        protected override void OnDisabled()
        {
            IsTold = false;
            MaybeMeddle();
        }

        private void MaybeMeddle()
        {
            if (random.Next(4) == 0)
            {
                Meddle();
            }
        }
    }
}
