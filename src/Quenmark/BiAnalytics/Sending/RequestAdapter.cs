/*
 * Posts a batch of events as JSON and turns the reply into the status that decides its fate.
 * Status 201 is a success; a connection error, or a code that ResponseCodeProcessor lets through,
 * keeps the batch for another try; any other reply makes the caller drop it.
 */
using System.Net.Http.Headers;
using System.Text;
using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>Brings a batch to the collector.</summary>
internal sealed class RequestAdapter(BiSettings settings, IInternalLogger internalLogger)
{
    private const int SuccessCode = 201;

    private static readonly MediaTypeHeaderValue Json = new("application/json");

    public async Task<RequestStatusCode> SendEventsBatch(string eventsJsonBatch)
    {
        internalLogger.Log(LogTag.Event, $"Sending events batch:\n{PersonalData.Hide(eventsJsonBatch)}");
        // ASCII has no place for other characters and would turn them into question marks, so the
        // batch must come with them escaped.
        ByteArrayContent body = new(Encoding.ASCII.GetBytes(eventsJsonBatch)) { Headers = { ContentType = Json } };
        WebReply reply = await Host.Current.Web.Post(
            settings.Config.RequestUrl ?? "", body, TimeSpan.FromSeconds(settings.Config.EventsSendingTimeout));
        if (reply.IsSuccess || reply.Status == SuccessCode) // which counts, even if the rest of the answer never comes
        {
            internalLogger.Log(LogTag.System, $"Sent events batch response code  = {reply.Status}");
            // Another successful code, such as 200, is not tried again, but neither is it reported
            // as sent.
            return reply.Status == SuccessCode ? RequestStatusCode.Success : RequestStatusCode.UndefinedException;
        }
        internalLogger.LogException(new HttpRequestException($"The events were not taken ({reply.Status}). {reply.Error}"));
        return reply.Result == WebResult.ConnectionError || ResponseCodeProcessor.CanResend(reply.Status)
            ? RequestStatusCode.ConnectionError
            : RequestStatusCode.UndefinedException;
    }
}
