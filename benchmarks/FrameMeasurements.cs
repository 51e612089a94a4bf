/*
 * Measures the engine's frames apart from drawing, through RunFrame, beside loops that do the bare
 * minimum on the same nodes. The first block has many nodes at rest, the second fewer nodes that
 * are moved by tweens. Each block has a host of its own, so the nodes of one don't weigh on the
 * other. The last figure is for making a host, running one frame and disposing of it.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Benchmarks;

/// <summary>What a frame costs when nothing moves, and when much does. Drawing is measured elsewhere.</summary>
public sealed class FrameMeasurements : Measurement
{
    private const int Nodes = 1000, Tweens = 50;

    public override string Name => "frames";

    public override void Run()
    {
        using (HeadlessHost host = new())
        {
            Node[] nodes = AddNodes(host, Nodes);
            // The lower limit for a frame at rest: visiting the nodes once and asking each a
            // single question.
            Stopwatches.Time($"{Nodes} nodes at rest: bare calls", () => Array.ForEach(nodes, static node => _ = node.IsLive));
            Stopwatches.Time($"{Nodes} nodes at rest: a frame", () => host.RunFrame(HeadlessHost.FrameTime));
        }
        using (HeadlessHost host = new())
        {
            Node[] nodes = AddNodes(host, Tweens);
            float time = 0;
            // Has to run before the tweens begin, so that nothing else moves the nodes. The time
            // grows with each call, which makes every assignment a different position.
            Stopwatches.Time($"{Tweens} values moving: bare assignments", () =>
            {
                time += HeadlessHost.FrameTime;
                foreach (Node node in nodes)
                {
                    node.Position = new Vector2(time, 0);
                }
            });
            for (int i = 0; i < Tweens; i++)
            {
                Begin(nodes[i], i);
            }
            Stopwatches.Time($"{Tweens} values moving: a frame with tweens", () => host.RunFrame(HeadlessHost.FrameTime));
        }
        Stopwatches.Time("a host and its first frame", static () =>
        {
            using Host host = new(new Vector2(Host.CanvasWidth, Host.CanvasHeight));
            host.RunFrame(HeadlessHost.FrameTime);
        });
    }

    private static Node[] AddNodes(HeadlessHost host, int count)
    {
        Node[] nodes = [.. Enumerable.Range(0, count).Select(static _ => new Node())];
        host.Stage.Add(nodes);
        return nodes;
    }

    /// <summary>
    /// Spreads the 50 nodes evenly over five kinds of animation, ten of each. They repeat without
    /// end, because a tween of one second would finish during the timing and leave frames with
    /// nothing to move.
    /// </summary>
    private static void Begin(Node node, int kind)
    {
        Tween _ = (kind % 5) switch
        {
            0 => node.MoveTo(new Vector2(0, 300), 1).Repeat(-1, thereAndBack: true),
            1 => node.FadeTo(0.2f, 1).Repeat(-1, thereAndBack: true),
            2 => new Sequence().Then(node.ScaleTo(1.3f, 0.3f)).Then(node.ScaleTo(1, 0.3f)).Repeat(-1),
            3 => node.FlyTo(Vector2.One, 1).Repeat(-1, thereAndBack: true),
            _ => node.FlyAlong([new Vector2(-1, 0), new Vector2(0, 2), new Vector2(2, 1)], 1).Repeat(-1),
        };
    }
}
