/*
 * Stands in for sign-in and database at once, keeping one current user and a dictionary of
 * documents that tests can read or fill directly. Signing in or out goes through Become, while
 * document changes go through Do.
 */
using Newtonsoft.Json.Linq;
using Platform.Cloud;

namespace Norvale.Tests;

/// <summary>A cloud in memory: accounts and documents.</summary>
internal sealed class ScriptedCloudAccounts : ICloudAuthentication, ISignInService, ICloudDatabase
{
    public event Action? StateChanged;

    public CloudUser? CurrentUser { get; private set; }

    /// <summary>What the person does when asked to sign in.</summary>
    public TaskCompletionSource<SignInAccount> Person { get; set; } = new();

    public Dictionary<string, JObject> Documents { get; } = [];

    public Task SignInAnonymously() => Become(new CloudUser("somebody", IsAnonymous: true));

    /// <summary>
    /// The token itself serves as the user's id, so a test picks the account by picking the token.
    /// </summary>
    public Task SignIn(string idToken) => Become(new CloudUser(idToken, IsAnonymous: false));

    public void SignOut() => Become(null);

    /// <summary>
    /// Stays pending until the test completes Person, with an account or with a failure.
    /// </summary>
    Task<SignInAccount> ISignInService.SignIn(string clientId) => Person.Task;

    Task ISignInService.SignOut() => Task.CompletedTask;

    public ICloudDocument GetDocument(string collection, string id) => new Document(Documents, $"{collection}|{id}");

    private Task Become(CloudUser? user)
    {
        // Set before the event, so that listeners already see the new user.
        CurrentUser = user;
        StateChanged?.Invoke();
        return Task.CompletedTask;
    }

    private sealed class Document(Dictionary<string, JObject> documents, string place) : ICloudDocument
    {
        /// <summary>
        /// Update and Increment need an existing document; Set creates one, and Read gives null for
        /// a missing one.
        /// </summary>
        private JObject Existing => documents.GetValueOrDefault(place) ?? throw new CloudDatabaseException(CloudDatabaseException.NotFound, place);

        public Task Set(JObject content) => Do(() => documents[place] = content);

        public Task Update(string field, JToken value) => Do(() => Existing[field] = value);

        public Task Increment(string field, long amount) => Do(() => Existing[field] = (long)Existing[field]! + amount);

        public Task<JObject?> Read() => Task.FromResult(documents.GetValueOrDefault(place));

        /// <summary>
        /// Yields first, so a change is not yet made when the call returns, and failures arrive
        /// through the task.
        /// </summary>
        private static async Task Do(Action change)
        {
            await Task.Yield();
            change();
        }
    }
}
